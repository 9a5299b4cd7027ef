#!/usr/bin/python3
"""Spoken lines: lines.tsv -> voice/en/KEY.ogg and voice/zh/KEY.ogg.   `make lines [KEY ...]` runs it."""
import os
import numpy as np
from scipy.signal import butter, sosfilt
import en_say, snd, tables, zh_say

BANK = os.path.join(tables.HERE, "..", "out", "sound", "syllables.npz")
# en: see en_say.one; zh: formants up, lowest and highest tone in Hz, speed
SPEAKERS = dict(
    pobbi=(dict(), (1.15, 158, 300, 1.0)),
    hedgehog=(dict(pitch=1.32, size=0.92, lively=1.4), (1.27, 205, 385, 1.04)),
    bear=(dict(pitch=0.74, size=1.1, lively=1.25, speed=0.88), (1.0, 100, 195, 0.95)),
    nuka=(dict(pitch=0.95, size=1.0, lively=1.7), (1.08, 135, 275, 1.0)),
    small_nuka=(dict(pitch=1.55, size=0.87, lively=1.5), (1.34, 240, 450, 1.06)),
    nukas=(dict(pitch=1.2, size=0.94, lively=1.6), (1.2, 180, 350, 1.03)),  # one line for both
    hippo=(dict(pitch=0.6, size=1.18, lively=1.2, speed=0.82), (0.94, 80, 155, 0.88)),
)
SPELT = dict(Pobbi="Pobbee")  # what the reader would say wrongly


def polish(x, sr, even=0.0):
    """less boom, more presence; even: quiet syllables up (a little for joined syllables; it blurs the English consonants)"""
    x = sosfilt(butter(2, 110, "high", fs=sr, output="sos"), x)
    x = x + 0.45 * sosfilt(butter(1, [2200, min(7500, sr * 0.45)], "band", fs=sr, output="sos"), x)
    e = np.sqrt(np.convolve(x * x, np.ones(int(0.03 * sr)) / int(0.03 * sr), "same"))
    top = np.percentile(e, 95)
    return x * (np.maximum(e, top * 0.12) / top) ** -even


def make(lang, line):
    en, (warp, low, high, rate) = SPEAKERS[line.who]
    if lang == "en":
        text = line.en
        for a, b in SPELT.items():
            text = text.replace(a, b)
        x, sr = polish(en_say.say(text, **en), en_say.SR), en_say.SR
    else:
        x, sr = polish(zh_say.say(zh_say.Bank(BANK, warp), line.pinyin, low, high, rate), zh_say.SR, 0.15), zh_say.SR
    snd.save(tables.spoken(lang, line), x, "voice", sr, quality=2)
