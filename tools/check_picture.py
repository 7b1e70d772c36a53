#!/usr/bin/env python3
"""Fails when a PNG shows nothing: check_picture.py FILE"""
import collections
import struct
import sys
import zlib


def read_rows(path):
    """Yields the pixels of each row; for 8-bit RGB and RGBA without interlacing."""
    data = open(path, "rb").read()
    if data[:8] != b"\x89PNG\r\n\x1a\n":
        sys.exit(f"{path} is no PNG")
    place, packed = 8, b""
    while place < len(data):
        length, kind = struct.unpack_from(">I4s", data, place)
        body = data[place + 8 : place + 8 + length]
        if kind == b"IHDR":
            width, height, depth, colours, _, _, interlaced = struct.unpack(">IIBBBBB", body)
            if depth != 8 or colours not in (2, 6) or interlaced:
                sys.exit(f"{path} has an unexpected format")
            size = 3 if colours == 2 else 4
        elif kind == b"IDAT":
            packed += body
        place += length + 12
    raw, above = zlib.decompress(packed), bytearray(width * size)
    for y in range(height):
        start = y * (width * size + 1)
        method, row = raw[start], bytearray(raw[start + 1 : start + 1 + width * size])
        for i in range(len(row)):
            left = row[i - size] if i >= size else 0
            if method == 1:
                row[i] = (row[i] + left) & 255
            elif method == 2:
                row[i] = (row[i] + above[i]) & 255
            elif method == 3:
                row[i] = (row[i] + (left + above[i]) // 2) & 255
            elif method == 4:
                corner = above[i - size] if i >= size else 0
                guess = left + above[i] - corner
                nearest = min((abs(guess - left), 0, left), (abs(guess - above[i]), 1, above[i]), (abs(guess - corner), 2, corner))
                row[i] = (row[i] + nearest[2]) & 255
        above = row
        yield [bytes(row[i : i + 3]) for i in range(0, len(row), size)]


def main():
    colours = collections.Counter()
    for row in read_rows(sys.argv[1]):
        colours.update(row)
    share = colours.most_common(1)[0][1] / colours.total()
    print(f"The picture has {len(colours)} colours; the most frequent covers {share:.0%}.")
    if len(colours) < 16 or share > 0.98:
        sys.exit("The picture is as good as empty.")


main()
