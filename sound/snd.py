"""What all sound scripts share: loudness (ITU-R BS.1770), peak limiting, Ogg Vorbis out."""
import os, subprocess, tempfile
import numpy as np, soundfile as sf
from scipy.signal import bilinear, butter, lfilter, resample_poly, sosfilt, sosfiltfilt

SR = 44100
# loudness in LUFS, measured as `how` says
TARGET = dict(voice=-18, music=-25, loop=-27, flow=-23, shot=-21, ui=-25, jingle=-20)
ROUND = ("music", "loop", "flow")  # they go round and round
PEAK = 10 ** (-6 / 20)  # a line and a loud effect fit on top of each other


def _k(x):
    """K weighting at 44.1 kHz"""

    def shelf(f, g, q):
        A, w = 10 ** (g / 40), 2 * np.pi * f / SR
        a, c = np.sin(w) / 2 / q, np.cos(w)
        r = 2 * np.sqrt(A) * a
        b = [A * ((A + 1) + (A - 1) * c + r), -2 * A * ((A - 1) + (A + 1) * c), A * ((A + 1) + (A - 1) * c - r)]
        d = [(A + 1) - (A - 1) * c + r, 2 * ((A - 1) - (A + 1) * c), (A + 1) - (A - 1) * c - r]
        return np.array(b) / d[0], np.array(d) / d[0]

    b, a = shelf(1681.97, 4.0, 0.7072)
    y = lfilter(b, a, x, axis=0)
    w, q = 2 * np.pi * 38.135 / SR, 0.5003
    al, c = np.sin(w) / 2 / q, np.cos(w)
    return lfilter(
        np.array([(1 + c) / 2, -(1 + c), (1 + c) / 2]) / (1 + al),
        np.array([1, -2 * c / (1 + al), (1 - al) / (1 + al)]),
        y,
        axis=0,
    )


def loudness(x, how="whole"):
    """LUFS. "whole": a line, a tune, a loop. "moment": an effect's loudest 0.4 s; a short hit counts by its loudest 0.05 s
    less 4 dB, or a knock would come out as loud as it can be and startle."""
    x = x[:, None] if x.ndim == 1 else x
    y = _k(np.vstack([x, np.zeros((int(0.4 * SR), x.shape[1]))])) if how == "moment" else _k(x)

    def windows(w, h):
        p = np.r_[0, np.cumsum((np.vstack([y, np.zeros((max(0, w - len(y)), y.shape[1]))]) ** 2).sum(1))]
        i = np.arange(0, len(p) - w, h)
        return (p[i + w] - p[i]) / w

    L = lambda v: -0.691 + 10 * np.log10(v + 1e-12)
    e = windows(int(0.4 * SR), int(0.1 * SR))
    if how == "moment":
        return max(L(e.max()), L(windows(int(0.05 * SR), int(0.01 * SR)).max()) - 4)
    e = e[L(e) > -70]
    e = e[L(e) > L(e.mean()) - 10] if len(e) else np.array([1e-9])
    return L(e.mean())


def limit(x, wrap=False):
    """look-ahead limiter (12 ms) against PEAK, measured at four times the rate"""
    m = np.abs(x) if x.ndim == 1 else np.abs(x).max(1)
    up = resample_poly(x, 4, 1, axis=0)
    up = np.abs(up) if up.ndim == 1 else np.abs(up).max(1)
    m = np.maximum(m, up[: len(m) * 4].reshape(-1, 4).max(1))
    if m.max() <= PEAK:
        return x
    g = np.minimum(1, PEAK / (m + 1e-9))
    n = int(0.012 * SR)
    from scipy.ndimage import minimum_filter1d, uniform_filter1d

    mode = "wrap" if wrap else "nearest"
    g = uniform_filter1d(minimum_filter1d(g, 2 * n + 1, mode=mode), 2 * n + 1, mode=mode)
    return x * (g if x.ndim == 1 else g[:, None])


def how(kind):
    return "whole" if kind in ("voice", *ROUND) else "moment"


def save(path, x, kind="shot", quality=3, most=0.0):
    """writes path (.ogg). kind: a key of TARGET, "shot-3" is 3 dB quieter on purpose; most: fades out by then (s).
    Loops and music keep their exact length and get no fades."""
    kind, gain = (kind.split("-") + ["0"])[:2]
    loop = kind in ROUND
    x = np.asarray(x, float) - (np.mean(x, 0) if loop else 0)
    if not loop:
        x = sosfilt(butter(2, 80, "high", fs=SR, output="sos"), x, axis=0)
        m = np.abs(x) if x.ndim == 1 else np.abs(x).max(1)
        on = np.nonzero(m > m.max() * 0.002)[0]
        x = x[max(0, on[0] - 120) : on[-1] + 400]
        n = min(len(x) // 4, 600)
        if most and len(x) > most * SR:
            x = x[: int(most * SR)]
            n = int(0.3 * len(x))
        f = np.ones(len(x))
        f[:30] = np.linspace(0, 1, 30)
        f[-n:] = np.linspace(1, 0, n)
        x = x * (f if x.ndim == 1 else f[:, None])
    for _ in range(4):
        x = x * 10 ** ((TARGET[kind] - float(gain) - loudness(x, how(kind))) / 20)
        x = limit(x, loop)
    with tempfile.TemporaryDirectory() as t:
        sf.write(t + "/a.wav", x, SR, subtype="PCM_16")
        os.makedirs(os.path.dirname(path) or ".", exist_ok=True)
        subprocess.run(
            ["oggenc", "-Q", "-q", str(quality), "-s", "1", "-o", path, t + "/a.wav"], check=True
        )  # -s 1: same input, same file
    return x
