"""One picture of every part of the rigs, to choose from: assets/art/sheet rig"""
import inspect

from brush import *
from parts import beasts, goods, houses, nature, people, props, wardrobe  # noqa: F401

PLAIN = dict(turn=6, hair=('short', '#8c4a2c'), clothes=('shirt', '#7fa8c9'))


def faces(key, names, **more):
    for name in names:
        yield f'{key} {name}', 150, 168, pic(people.portrait, dict(PLAIN, **more, **{key: name}), body=44, items=False,
                                            lines=people.PORTRAIT, size=(286, 320))


def walker(c, frame, name):
    who = dict(smith=dict(head='dwarf', hair=('short', '#c8502a'), beard='full', nose='big', hat=('horned',)),
               elf=dict(head='elf', hair=('long', '#f0bc48'), lashes=True, hat=('circlet',)),
               mage=dict(head='long', hair=('long', '#d9d4e6'), beard='long', hat=('wizard',)))[name]
    body = dict(smith=dict(cloth='#98a2bd', kind='chain', wide=1.2), elf=dict(cloth=GREEN), mage=dict(cloth='#5a4fc0', trim=GOLD, kind='robe'))
    c.frame = frame
    people.walking(c, who, dict(smith=goods.axe, elf=goods.bow, mage=goods.staff)[name], **body[name])


def samples():
    """(name, width, height, picture)"""
    yield from faces('head', people.HEADS)
    for name in ('wolf', 'bull', 'cat', 'dragon', 'skull'):
        yield f'beast {name}', 150, 168, pic(people.portrait, dict(PLAIN, head=getattr(beasts, name), hair='bald', skin=PALE), body=44,
                                            items=False, lines=people.PORTRAIT, size=(286, 320))
    for name in people.HAIR:
        yield f'hair {name}', 150, 168, pic(people.portrait, dict(PLAIN, hair=(name, '#c8742f')), body=60, items=False,
                                           lines=people.PORTRAIT, size=(286, 320))
    yield from faces('beard', people.BEARDS)
    yield from faces('hat', people.HATS)
    yield from faces('mouth', ('smile', 'lips', 'grin', 'open', 'flat', 'frown', 'smirk', 'fangs', 'tusks', 'teeth'))
    yield from faces('look', ('open', 'wink', 'closed', 'narrow', 'glow'))
    yield from faces('nose', ('small', 'button', 'big', 'long'))
    for name in people.EXTRAS:
        yield f'extra {name}', 150, 168, pic(people.portrait, dict(PLAIN, extra=[name]), body=44, items=False, lines=people.PORTRAIT,
                                            size=(286, 320))
    for name in people.CLOTHES:
        yield f'clothes {name}', 160, 168, pic(people.portrait, dict(PLAIN, clothes=(name,), pose='down'), body=130,
                                              lines=people.PORTRAIT, size=(305, 320))
    for name in ('hold', 'raise', 'both', 'cross', 'hips', 'down'):
        yield f'pose {name}', 160, 168, pic(people.portrait, dict(PLAIN, pose=name, item=goods.wand), body=130,
                                           lines=people.PORTRAIT, size=(305, 320))
    for name in ('smith', 'elf', 'mage'):
        for frame in range(12):
            yield f'walk {name} {frame}', 128, 128, pic(walker, frame, name, lines=people.PORTRAIT)
    for name, draw in {**vars(goods), **vars(props)}.items():
        if getattr(draw, '__module__', '') in ('parts.goods', 'parts.props'):
            first, *more = inspect.signature(draw).parameters.values()
            if first.name == 'c' and all(q.default is not q.empty for q in more):
                yield f'goods {name}', 112, 112, pic(draw, fit='center')
    for kind in ('hip', 'gable', 'round', 'flat'):
        yield f'cover {kind}', 224, 260, pic(houses.building, houses.shop, cover=(kind, BLUE), wall=('stone', PALE), shade=(RED,))
    yield 'tower', 112, 200, pic(houses.building, lambda c: houses.tower(c, 0, 26, 110, flag=GOLD), shadow=0)
    for name in ('barrel', 'crate', 'bush', 'lamp', 'torch', 'anvil', 'fence'):
        yield f'prop {name}', 80, 112, pic(getattr(houses, name), fit='foot', most=1.6)
    for name in ('skull', 'bone', 'firebowl'):
        yield f'prop {name}', 80, 112, pic(getattr(houses, name), fit='foot', most=1.6)
    for name in ('rock', 'pebbles', 'flowers', 'sunflower', 'pumpkin', 'snowman', 'mushroom', 'stump', 'logs', 'reeds', 'haystack', 'bare_tree'):
        yield f'nature {name}', 80, 112, pic(getattr(nature, name), fit='foot', most=1.6)
