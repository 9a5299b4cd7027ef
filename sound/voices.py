#!/usr/bin/python3
"""Spoken lines: lines.tsv -> voice/en/KEY.ogg and voice/zh/KEY.ogg.   `make lines [KEY ...]` runs it."""
import os
import numpy as np
from scipy.signal import butter, lfilter, resample_poly, sosfiltfilt
import en_say, sfx, snd, tables, zh_say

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


# what each language's voice lacks or has too much of: (Hz, dB)
TONE = dict(
    en=[(60, -30), (110, -3), (250, 0), (1000, 0), (2300, 3), (4000, 4), (6300, -2), (11000, -5)],
    zh=[(60, -30), (110, -3), (300, 2), (600, 0), (1300, -2.5), (2300, -1.5), (4000, -1.5), (6300, -3), (11000, -7)],
)


def polish(x, sr, lang):
    """warm below, clear between 2 and 5 kHz, no hiss above; an s never louder than a vowel"""
    f = np.fft.rfftfreq(len(x) + sr, 1 / sr) + 1
    hertz, gain = np.array(TONE[lang], float).T
    x = np.fft.irfft(np.fft.rfft(x, len(x) + sr) * 10 ** (np.interp(np.log(f), np.log(hertz), gain) / 20), len(x) + sr)[
        : len(x)
    ]

    w = 2 * np.pi * 300 / sr  # all frequencies pass, but their peaks no longer meet: less for the limiter to press down
    turn = np.array([1 - np.sin(w) / 1.4, -2 * np.cos(w), 1 + np.sin(w) / 1.4])
    for _ in range(3):
        x = lfilter(turn, turn[::-1], x)

    envelope = lambda y, s: np.sqrt(np.convolve(y * y, np.ones(int(s * sr)) / int(s * sr), "same")) + 1e-9
    top = np.percentile(envelope(x, 0.03), 95)
    sharp = sosfiltfilt(butter(2, 4800, "high", fs=sr, output="sos"), x)
    x = x - sharp * (1 - np.minimum(1, top * 0.28 / envelope(sharp, 0.008)) ** 0.7)
    if lang == "zh":  # joined syllables: the quiet ones a little up. It would blur the English consonants
        x = x * (np.maximum(envelope(x, 0.03), top * 0.12) / top) ** -0.15
    return x


def make(lang, line):
    en, zh = SPEAKERS[line.who]
    if lang == "en":
        text = line.en
        for a, b in SPELT.items():
            text = text.replace(a, b)
        x, sr = en_say.say(text, **en), en_say.SR
    else:
        x, sr = mandarin(line.pinyin, *zh), zh_say.SR
    save(tables.spoken(lang, line), x, sr, lang)


def mandarin(pinyin, warp, low, high, rate):
    return zh_say.say(zh_say.Bank(BANK, warp), pinyin, low, high, rate)


def save(path, x, sr, lang):
    x = resample_poly(polish(x, sr, lang), snd.SR // 100, sr // 100)
    snd.save(path, sfx.around(x), "voice", quality=2)
