#!/usr/bin/env python3
"""Checks the language files against the catalogue of texts: tools/check-assets words [--strict]

Faults are reported; with --strict they fail the check. Texts that may be too long for their place are only listed.
"""
import re
import sys
import xml.etree.ElementTree as xml
from collections import Counter
from pathlib import Path

ASSETS = Path(__file__).resolve().parent.parent/'assets'
LANGUAGES = {0: 'de', 1: 'en', 2: 'pt', 3: 'ru', 4: 'zh-simp', 5: 'zh-trad', 6: 'es'}
ENGLISH, RUSSIAN, CHINESE = 1, 3, (4, 5)
PLACEHOLDER = re.compile(r'\$[A-Z]+[0-9]*')


def read_catalogue():
    lines = (ASSETS/'texts.tsv').read_text(encoding='utf-8').splitlines()
    columns = lines[0].split('\t')
    return {row['key']: row for row in (dict(zip(columns, line.split('\t'))) for line in lines[1:])}


def read_language(path, number):
    """Answers the texts in file order as (key, text), and what is wrong with the file as a whole."""
    try:
        root = xml.parse(path).getroot()
    except (OSError, xml.ParseError) as error:
        return [], [f'cannot be read: {error}']
    faults = []
    if root.tag != 'Language' or root.get('ID') != str(number) or not root.get('LANG'):
        faults.append(f'must begin with <Language ID="{number}" LANG="...">')
    return [(child.get('key', ''), ''.join(child.itertext())) for child in root], faults


def check_keys(texts, catalogue):
    times = Counter(key for key, _ in texts)
    known = [key for key in times if key in catalogue]
    for what, found in (('missing', [key for key in catalogue if key not in times]),
                        ('unknown', [key for key in times if key not in catalogue]),
                        ('twice', [key for key in known if times[key] > 1])):
        if found:
            yield f'{len(found)} {what}: {", ".join(found[:8])}{" ..." if len(found) > 8 else ""}'
    if known != [key for key in catalogue if key in times]:
        yield 'the keys are not in the order of the catalogue'


def has_loose_end(text, says, number):
    """A text has blanks at its ends where a number or another text follows directly, and nowhere else."""
    begins, ends = 'egin with a blank' in says, 'nd with a blank' in says or 'nd with ": "' in says
    if number in CHINESE:        # written without blanks between words
        return (text[:1].isspace() and not begins) or (text[-1:].isspace() and not ends)
    return text[:1].isspace() != begins or text[-1:].isspace() != ends


def is_copy(text, english, row, number):
    """Names and short loan words may look the same in languages that share the alphabet."""
    words = re.findall(r'[^\W\d_]{4,}', PLACEHOLDER.sub('', text))
    if text != english or not words or row['key'].startswith('LANGUAGE_'):
        return False
    return number in (RUSSIAN, *CHINESE) or (row['form'] != 'name' and len(text.split()) > 2)


def check_text(text, english, row, number):
    if not text.strip():
        yield 'is empty'
    wanted, found = set(PLACEHOLDER.findall(row['placeholders'])), set(PLACEHOLDER.findall(text))
    if wanted != found:
        yield f'placeholders {sorted(found)} instead of {sorted(wanted)}'
    if has_loose_end(text, row['says'], number):
        yield f'blanks at the ends differ from the catalogue: "{text}"'
    if text.count('<nobr>') != text.count('</nobr>'):
        yield '<nobr> is not closed'
    if number != ENGLISH and is_copy(text, english, row, number):
        yield f'is still English: "{text}"'
    for domain in re.findall(r'(?:@|https?://|www\.)([\w.-]+\w)', text):
        if not re.search(r'(^|\.)example(\.com|\.org|\.net)?$', domain):
            yield f'names the real address {domain}'


def width(text):
    return sum(2 if ord(letter) > 0x2E7F else 1 for letter in text)


def is_long(text, english, row):
    limit = re.search(r'(?:at most|up to)(?: about)? (\d+) char', row['says'])
    if limit:
        return width(text) > int(limit[1])
    return row['form'] in ('label', 'button') and width(text) > max(8, 1.5*width(english))


def main():
    catalogue = read_catalogue()
    english = dict(read_language(ASSETS/'languages'/'en.xml', ENGLISH)[0])
    faults, long_texts = [], []
    for number, name in LANGUAGES.items():
        texts, file_faults = read_language(ASSETS/'languages'/f'{name}.xml', number)
        faults += [f'{name}: {fault}' for fault in file_faults]
        if not texts:
            continue
        faults += [f'{name}: {fault}' for fault in check_keys(texts, catalogue)]
        for key, text in texts:
            row = catalogue.get(key)
            if row:
                faults += [f'{name}: {key} {fault}' for fault in check_text(text, english.get(key, ''), row, number)]
                if is_long(text, english.get(key, text), row):
                    long_texts.append(f'{name}: {key} may be too long: "{text}" ("{english.get(key, "")}")')
    for line in long_texts + faults:
        print(f'words: {line}')
    print(f'words: {len(faults)} faults, {len(long_texts)} long texts')
    return 1 if faults and '--strict' in sys.argv else 0


sys.exit(main())
