"""Sounds that animals make without words: hums, grumbles, munching. A throat in harmonics: pitch, vowel and loudness
follow the points of a little score.

    sing("bear", "0 m 0 0 | .1 m 2 1 | .6 a -3 .8 | .8 m -5 0")      time, mouth, semitones, loudness"""
import numpy as np
from snd import SR

# the mouth: resonances in Hz, and how much gets out
MOUTH = dict(
    a=((850, 1350, 2700, 3700), 1.0),
    o=((520, 880, 2600, 3400), 0.9),
    u=((340, 760, 2300, 3300), 0.7),
    e=((520, 1850, 2600, 3600), 0.9),
    i=((310, 2250, 3000, 3700), 0.8),
    x=((600, 1450, 2600, 3500), 0.9),
    m=((260, 1050, 2200, 3200), 0.4),
    n=((280, 1450, 2400, 3300), 0.4),
)

# pitch in Hz, length of the throat (a grown-up's is 1), softness, breath, roughness
ANIMALS = dict(
    pobbi=(290, 0.84, 1.25, 0.10, 0.0),
    hedgehog=(430, 0.70, 1.35, 0.22, 0.0),
    bear=(150, 1.10, 0.95, 0.10, 0.2),
    nuka=(225, 0.92, 0.9, 0.06, 0.12),
    small_nuka=(400, 0.74, 1.1, 0.08, 0.06),
    hippo=(112, 1.25, 0.9, 0.12, 0.14),
)


def ease(t, pts):
    """through the points, slowing down at each"""
    x, y = np.array(pts, float).T
    i = np.clip(np.searchsorted(x, t, "right") - 1, 0, len(x) - 2)
    q = np.clip((t - x[i]) / np.maximum(x[i + 1] - x[i], 1e-6), 0, 1)
    q = q * q * (3 - 2 * q)
    return y[i] * (1 - q) + y[i + 1] * q


def resonance(f, formants):
    """how a throat with these resonances lets the frequencies f pass (frames x frequencies)"""
    h = np.ones(np.broadcast(f, formants[0][:, None]).shape)
    for k, F in enumerate(formants):
        F = F[:, None]
        h = h * F * F / np.sqrt((F * F - f * f) ** 2 + (f * (70 + 45 * k + 0.04 * F)) ** 2)
    return h


def sing(r, who, score):
    f0, size, soft, breath, rough = ANIMALS[who]
    pts = [p.split() for p in score.split("|")]
    at = [float(p[0]) for p in pts]
    hop = 220
    frames = int(at[-1] * SR / hop) + 2
    t = np.arange(frames) * hop / SR
    curve = lambda values: ease(t, list(zip(at, values)))
    wander = np.convolve(r.standard_normal(frames + 40), np.hanning(40), "same")[20:-20]
    wander /= np.abs(wander).max() + 1e-9
    pitch = (
        f0
        * 2 ** (curve([float(p[2]) for p in pts]) / 12)
        * (1 + 0.012 * wander + 0.008 * np.sin(2 * np.pi * 5.6 * t) * np.clip(t / 0.4, 0, 1))
    )
    loud = np.maximum(0, curve([float(p[3]) for p in pts]) * curve([MOUTH[p[1]][1] for p in pts]))
    F = [np.exp(curve([np.log(MOUTH[p[1]][0][k] / size) for p in pts])) for k in range(4)] + [
        np.full(frames, 4600 / size)
    ]
    n = frames * hop
    s = np.arange(n) / hop
    up = lambda c: np.interp(s, np.arange(frames), c)
    phase = 2 * np.pi * np.cumsum(up(pitch)) / SR
    out = np.zeros(n)
    harmonics = np.arange(1, int(9000 / pitch.min()) + 1)
    f = pitch[:, None] * harmonics
    amp = resonance(f, F) * harmonics**-soft * np.clip((9500 - f) / 2500, 0, 1)
    for k in harmonics:
        out += np.sin(k * phase + 0.3 * k * k / len(harmonics)) * up(amp[:, k - 1])
    if rough:
        out *= 1 + rough * np.sin(phase / 2) + rough * 0.5 * up(wander)
    # breath: noise through the same mouth, coming in the rhythm of the voice
    N = 1024
    w = np.hanning(N)
    air = np.zeros(n + N)
    fr = np.fft.rfftfreq(N, 1 / SR)[None, :]
    for i in range(0, n, N // 4):
        k = min(i // hop, frames - 1)
        h = resonance(fr, [c[k : k + 1] for c in F])[0] * (fr[0] > 200) * np.clip((10000 - fr[0]) / 3000, 0, 1)
        air[i : i + N] += np.fft.irfft(np.fft.rfft(r.standard_normal(N) * w) * h, N) * w
    air = air[N // 2 : N // 2 + n] * (0.6 + 0.4 * np.cos(phase))
    air *= np.sqrt((out**2).mean() / ((air**2).mean() + 1e-12)) * breath
    return (out + air) * up(loud) / (np.sqrt((out**2).mean()) + 1e-9) * 0.2
