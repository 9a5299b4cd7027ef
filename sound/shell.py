"""The shell's own sounds, in ../resources/Audio: they are called by these names."""
import os, sys

sys.dont_write_bytecode = True
import sfx, snd, tables, voices, zh_say

OUT = os.path.join(tables.OUT, "..", "Audio")
MORE = "这里还有好多好玩的"
PINYIN = "zhe4+ li3- hai2 you3- hao3+ duo1 hao3+ wan2+ de0 ！"


def make():
    os.makedirs(OUT, exist_ok=True)
    snd.save(f"{OUT}/tap.ogg", sfx.render("tap()", 0), "ui", most=0.3)
    _, speaker = voices.SPEAKERS["pobbi"]
    voices.save(f"{OUT}/{MORE}.ogg", voices.mandarin(PINYIN, *speaker), zh_say.SR, "zh")
