"""The shell's own sounds, in ../resources/Audio: they are called by these names."""
import os, sys

sys.dont_write_bytecode = True
import sfx, snd, speech, tables

OUT = os.path.join(tables.OUT, "..", "Audio")


def make():
    os.makedirs(OUT, exist_ok=True)
    snd.save(f"{OUT}/tap.ogg", sfx.render("tap()", 0), "ui", most=0.3)
    speech.make("zh/more", f"{OUT}/这里还有好多好玩的.ogg")
