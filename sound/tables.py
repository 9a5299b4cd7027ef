"""The two tables, effects.tsv and lines.tsv, and where their sounds lie."""
import os
from collections import namedtuple

HERE = os.path.dirname(os.path.abspath(__file__))
OUT = os.path.join(HERE, "..", "resources", "sound")
CODE = os.path.join(HERE, "..", "game", "foundation", "sound")  # where the game finds the names
MUSIC = dict(harbour="the sea, a playful tune", restaurant="warm and bustling", kitchen="bouncy and light")
TIPS = ["nowifi", "downing", "unenough"]
Effect = namedtuple("Effect", "key name kind takes most recipe heard")
Line = namedtuple("Line", "key name who en zh pinyin heard")


def rows(name, sections=False):
    for l in open(os.path.join(HERE, name), encoding="utf8").read().splitlines()[1:]:
        if l.startswith("# "):
            if sections:
                yield l[2:]
        elif l.strip():
            yield l.split("\t")


def effects(sections=False):
    return [
        r if isinstance(r, str) else Effect(*r[:3], int(r[3]), float(r[4]), *r[5:])
        for r in rows("effects.tsv", sections)
    ]


def lines(sections=False):
    return [r if isinstance(r, str) else Line(*r) for r in rows("lines.tsv", sections)]


def spoken(lang, line):
    """tips for downloads lie apart: the voices may be what is missing"""
    folder = "../DownloadTipSound" if line.key in TIPS else "voice"
    return f"{OUT}/{folder}/{lang}/{line.key}.ogg"


def files(e):
    """an effect's takes: KEY.ogg, KEY~2.ogg, KEY~3.ogg"""
    return [f"{OUT}/sfx/{e.key}{'' if k == 0 else f'~{k + 1}'}.ogg" for k in range(e.takes)]
