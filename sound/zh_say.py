"""Mandarin from recorded syllables (a bank made by zh_bank.py).
zh_say.py bank.npz out.wav "huan1 ying2 guang1 lin2 !"      tones 1-4, 0 = neutral; , . ! ? make phrases; + the word that counts, - a passing one
Consonants are played as recorded; everything voiced is laid anew from single pitch periods (PSOLA), so tones,
sentence melody and lengths are made here."""
import re, sys
import numpy as np, soundfile as sf

SR = 44100
INI = dict(
    b="ㄅ",
    p="ㄆ",
    m="ㄇ",
    f="ㄈ",
    d="ㄉ",
    t="ㄊ",
    n="ㄋ",
    l="ㄌ",
    g="ㄍ",
    k="ㄎ",
    h="ㄏ",
    j="ㄐ",
    q="ㄑ",
    x="ㄒ",
    zh="ㄓ",
    ch="ㄔ",
    sh="ㄕ",
    r="ㄖ",
    z="ㄗ",
    c="ㄘ",
    s="ㄙ",
)
FIN = {
    "a": "ㄚ",
    "o": "ㄛ",
    "e": "ㄜ",
    "ai": "ㄞ",
    "ei": "ㄟ",
    "ao": "ㄠ",
    "ou": "ㄡ",
    "an": "ㄢ",
    "en": "ㄣ",
    "ang": "ㄤ",
    "eng": "ㄥ",
    "er": "ㄦ",
    "i": "ㄧ",
    "ia": "ㄧㄚ",
    "ie": "ㄧㄝ",
    "iao": "ㄧㄠ",
    "iu": "ㄧㄡ",
    "ian": "ㄧㄢ",
    "in": "ㄧㄣ",
    "iang": "ㄧㄤ",
    "ing": "ㄧㄥ",
    "iong": "ㄩㄥ",
    "u": "ㄨ",
    "ua": "ㄨㄚ",
    "uo": "ㄨㄛ",
    "uai": "ㄨㄞ",
    "ui": "ㄨㄟ",
    "uan": "ㄨㄢ",
    "un": "ㄨㄣ",
    "uang": "ㄨㄤ",
    "ong": "ㄨㄥ",
    "v": "ㄩ",
    "ve": "ㄩㄝ",
    "van": "ㄩㄢ",
    "vn": "ㄩㄣ",
    "ueng": "ㄨㄥ",
}
ZERO = {
    "yi": "i",
    "ya": "ia",
    "ye": "ie",
    "yao": "iao",
    "you": "iu",
    "yan": "ian",
    "yin": "in",
    "yang": "iang",
    "ying": "ing",
    "yong": "iong",
    "yo": "o",
    "wu": "u",
    "wa": "ua",
    "wo": "uo",
    "wai": "uai",
    "wei": "ui",
    "wan": "uan",
    "wen": "un",
    "wang": "uang",
    "weng": "ueng",
    "yu": "v",
    "yue": "ve",
    "yuan": "van",
    "yun": "vn",
}


def split(py):
    """'guang' -> ('ㄍ', 'ㄨㄤ')"""
    py = py.replace("ü", "v")
    if py in ZERO:
        return "", FIN[ZERO[py]]
    i = py[:2] if py[:2] in INI else py[:1] if py[:1] in INI else ""
    f = py[len(i) :]
    if i in ("j", "q", "x") and f[:1] == "u":
        f = "v" + f[1:]
    if f == "i" and i in ("zh", "ch", "sh", "r", "z", "c", "s"):
        return INI[i], ""
    return INI.get(i, ""), FIN[f]


class Rec:
    """one recorded syllable as grains around its pitch marks"""

    def __init__(s, x, m, warp):
        s.x, s.warp, n = x / 32767.0, warp, len(x)
        m = m[(m > 0.004) & (m < n / SR - 0.012)]
        d = np.diff(m)
        i = 0  # drop stray marks before the voice really starts
        while i < len(m) - 6 and np.any(np.abs(d[i : i + 4] / np.median(d) - 1) > 0.45):
            i += 1
        s.m = m[i:]
        s.ok = len(s.m) > 8
        if not s.ok:
            return
        s.T = np.median(np.diff(s.m))
        p = np.clip(np.gradient(s.m), s.T * 0.6, s.T * 1.6)
        s.rms = np.array([np.sqrt(np.mean(s.cut(a, b) ** 2)) + 1e-6 for a, b in zip(s.m, p)])
        s.top = np.percentile(s.rms, 90)
        k = max(9, np.nonzero(s.rms > s.top * 0.12)[0][-1] + 1)
        s.m, s.rms = s.m[:k], s.rms[:k]  # without the last dying periods

    def cut(s, t, half):
        c, w = int(round(t * SR)), int(half * SR)
        y = np.zeros(2 * w)
        a, b = max(0, c - w), min(len(s.x), c + w)
        if b > a:
            y[a - c + w : b - c + w] = s.x[a:b]
        return y

    def grain(s, t, half):
        k = int(np.argmin(np.abs(s.m - t)))
        w = int(half * SR)
        y = s.cut(s.m[k], half * s.warp)
        y = np.interp(np.linspace(0, len(y) - 1, 2 * w), np.arange(len(y)), y)  # moves the formants
        return y * np.hanning(2 * w) / s.rms[k] * min(1.0, 1.9 * s.rms[k] / s.top)


class Bank:
    def __init__(s, path, warp=1.15):
        """warp: formants up, as in a smaller speaker"""
        s.z, s.warp = dict(np.load(path)), warp

    def get(s, syllable, tone):
        """the recording in this tone, or in another one where this one creaks or is missing (the melody is made anew anyway)"""
        best = None, 0
        for t in {
            1: ["", "4", "2", "3"],
            2: ["2", "", "3", "4"],
            3: ["3", "2", "", "4"],
            4: ["4", "", "2", "3"],
            0: ["1", "4", "", "2", "3"],
        }[tone]:
            if syllable + t + "|x" not in s.z:
                continue
            r = Rec(s.z[syllable + t + "|x"], s.z[syllable + t + "|m"], s.warp)
            span = r.m[-1] - r.m[0] if r.ok else 0
            if span > (0.09 if t == "1" else 0.13):
                return r
            if span > best[1]:
                best = r, span
        if not best[0]:
            raise SystemExit(f"no recording for {syllable}")
        return best[0]


# melody of a tone: (share of the syllable, level 1-5); half: third tone inside a phrase, falls: fourth before another fourth
TONE = {
    1: [(0, 4.9), (1, 5)],
    2: [(0, 2.9), (0.3, 2.7), (1, 4.9)],
    3: [(0, 2.4), (0.45, 1.1), (0.65, 1.0), (1, 2.6)],
    "half": [(0, 2.4), (0.6, 1.2), (1, 1.1)],
    4: [(0, 5.3), (0.15, 5.1), (1, 1.6)],
    "falls": [(0, 5.2), (0.15, 5.0), (1, 2.8)],
}
LIGHT = {1: 2.4, 2: 3.0, 3: 3.8, "half": 3.8, 4: 1.5, "falls": 1.5, 0: 2.2}  # a light syllable after that tone


def say(bank, text, low=158.0, high=300.0, rate=1.0, seed=1):
    """low, high: the speaker's lowest and highest tone in Hz"""
    rng = np.random.default_rng(seed)
    phrases, cur = [], []
    for t in re.findall(r"[a-zü]+[0-5][+-]?|[,.!?;:，。！？；：、…]", text.lower()) + ["."]:
        if t[0].isalpha():
            cur.append([t.rstrip("+-0123456789"), int(t.rstrip("+-")[-1]) % 5, {"+": 1, "-": -1}.get(t[-1], 0)])
        elif cur:
            phrases.append((cur, {"，": ",", "、": ",", "！": "!", "？": "?"}.get(t, t)))
            cur = []
    out = np.zeros(int(SR * (2 + 0.7 * sum(len(p) + 1 for p, _ in phrases))))
    pos = 0.05
    for ph, end in phrases:
        for a, b in zip(ph, ph[1:]):
            if a[1] == b[1] == 3:
                a[1] = 2  # 3 3 is spoken 2 3
        before, f = 0, None
        for i, (py, tone, stress) in enumerate(ph):
            last = i == len(ph) - 1
            ini, fin = split(py)
            r = bank.get(ini + fin, tone)
            m0 = r.m[0]
            length = (
                (0.205 if tone == 0 else 0.27)
                / rate
                * (1.38 if last else 1.0)
                * (1.06 if i == 0 else 1.0)
                * (1 + 0.13 * stress)
            )
            # the consonant, as recorded
            e = np.sqrt(np.convolve(r.x**2, np.ones(220) / 220, "same"))[: int(m0 * SR)]
            on = np.nonzero(e > r.top * 0.03)[0]
            c = r.x[int(max(on[0] / SR if len(on) else m0, m0 - 0.125) * SR) : int(m0 * SR)].copy()
            n = min(len(c) // 2, int(0.012 * SR))
            if n > 4:
                c[:n] *= np.linspace(0, 1, n)
                c[-(n // 2) :] *= np.linspace(1, 0, n // 2)
            soft = ini in "ㄇㄋㄌㄖ"  # also true without a consonant
            if i:
                pos += -0.018 if soft else 0.022 if ini in "ㄅㄉㄍㄐㄓㄗㄆㄊㄎㄑㄔㄘ" else 0
            a = int(pos * SR)
            out[a : a + len(c)] += c * 0.15 / r.top
            pos += len(c) / SR
            # the melody
            key = tone if last else "half" if tone == 3 else "falls" if tone == 4 and ph[i + 1][1] == 4 else tone
            pts = TONE[key] if tone else [(0, LIGHT[before] + 0.3), (1, LIGHT[before] - 0.4)]
            if last and end == "?":
                pts = pts[:-1] + [(1, pts[-1][1] + 0.8)]
            k = i / max(1, len(ph) - 1)
            drift = 0.6 - 1.1 * k if end in "?," else 0.7 - 2.0 * k  # semitones over the phrase
            # the voice, period by period
            t, dur = 0.0, max(0.125 if tone else 0.1, length - len(c) / SR * 0.8)
            level = 0.13 * {1: 1.0, 2: 0.95, 3: 0.85, 4: 1.05, 0: 0.68}[tone] * (1 + 0.12 * stress)
            speed = np.clip((r.m[-1] - m0) / (0.97 * dur), 0.7, 2.6)
            f_old = f
            while t < dur:
                q = t / dur
                tone_level = np.interp(q, [p[0] for p in pts], [p[1] for p in pts])
                f = (
                    np.sqrt(low * high)
                    * (high / low) ** ((tone_level - 3) / 4 * (1.12 if end == "!" else 1.0) * (1 + 0.1 * stress))
                    * 2 ** (drift / 12)
                )
                if soft and f_old and t < 0.04:
                    w = (1 - t / 0.04) * 0.5
                    f = f_old * w + f * (1 - w)  # glide from the syllable before
                f *= 1 + 0.004 * rng.standard_normal()
                y = r.grain(
                    min(m0 + t * speed, r.m[-1]), min(1.15 / f, r.T * 1.05) if f * r.T > 1 else min(r.T * 1.15, 1 / f)
                )
                a = max(0, int((pos + t) * SR) - len(y) // 2)
                out[a : a + len(y)] += (
                    y
                    * level
                    * min(1, t / 0.012 + 0.3)
                    * min(1.0, (dur - t) / (0.05 if last else 0.028) + 0.05)
                    * (1 - 0.25 * q)
                )
                t += 1 / f
            pos += dur
            before = key
        pos += 0.2 if end == "," else 0.32
    return out[: int((pos - 0.1) * SR)]


if __name__ == "__main__":
    y = say(Bank(sys.argv[1]), sys.argv[3])
    sf.write(sys.argv[2], y / np.abs(y).max() * 0.8, SR)
