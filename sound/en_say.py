"""English: Festival reads the line, hts_engine gives spectrum and melody (voice SLT), and this file makes the
sound itself, with mixed excitation instead of the engine's buzz.
en_say.py out.wav "Welcome!"            options: pitch=1.08 lively=1.3 size=1 speed=0.95 sharp=0"""
import re, subprocess, sys, tempfile
import numpy as np, soundfile as sf

VOICE = "/usr/share/festival/voices/us/cmu_us_slt_arctic_hts/hts/cmu_us_slt_arctic_hts.htsvoice"
SR, HOP, N, ALPHA = 32000, 160, 2048, 0.45


def say(text, pause=0.3, **how):
    """sentence by sentence, with a pause of our own between them"""
    parts = [bare(one(s, **how)) for s in re.split(r"(?<=[.!?])\s+", text.strip())]
    return np.concatenate([np.r_[p, np.zeros(int(pause * SR))] for p in parts])[: -int(pause * SR)]


def bare(x):
    """without the silence at both ends: a line answers a child's tap at once"""
    n = SR // 200
    loud = np.sqrt(np.convolve(x * x, np.ones(n) / n, "same"))
    on = np.nonzero(loud > loud.max() * 0.004)[0]
    return x[max(0, on[0] - 2 * n) : on[-1] + 900]


def params(text, speed):
    with tempfile.TemporaryDirectory() as t:
        q = text.replace("\\", "").replace('"', "")
        open(t + "/a.scm", "w").write(
            f'(voice_cmu_us_slt_arctic_hts)\n(set! u (Utterance Text "{q}"))\n(utt.synth u)\n(hts_dump_feats u hts_feats_list "{t}/a.lab")\n'
        )
        subprocess.run(["festival", "-b", t + "/a.scm"], check=True)
        subprocess.run(
            [
                "hts_engine",
                "-m",
                VOICE,
                "-r",
                str(speed),
                "-om",
                t + "/m",
                "-of",
                t + "/f",
                "-ow",
                t + "/w",
                t + "/a.lab",
            ],
            check=True,
        )
        return np.fromfile(t + "/m", "<f4").reshape(-1, 45).astype(float), np.fromfile(t + "/f", "<f4").astype(float)


def one(text, pitch=1.08, lively=1.3, size=1.0, speed=0.95, sharp=0.0, seed=1):
    """pitch: times the voice's own; lively: width of the melody; size: length of the vocal tract; sharp: clearer formants"""
    mgc, lf0 = params(text, speed)
    rng = np.random.default_rng(seed)
    v = lf0 > 0
    f0 = np.zeros(len(lf0))
    mid = lf0[v].mean()
    f0[v] = np.exp(mid + (lf0[v] - mid) * lively) * pitch
    mgc = mgc.copy()
    mgc[:, 2:] *= 1 + sharp
    w = np.pi * np.minimum(np.arange(N // 2 + 1) / (N // 2) * size, 1)  # formants up by 1/size
    ww = w + 2 * np.arctan(ALPHA * np.sin(w) / (1 - ALPHA * np.cos(w)))
    B = np.cos(np.outer(np.arange(45), ww))
    c0 = mgc @ B  # log magnitude, frames x bins
    if sharp:
        c0 += (
            0.5 * np.log(np.exp(2 * (mgc / np.r_[1, 1, np.full(43, 1 + sharp)]) @ B).mean(1))
            - 0.5 * np.log(np.exp(2 * c0).mean(1))
        )[:, None]
    f = np.arange(N // 2 + 1) * SR / N
    ap = np.clip((f - 2500) / 6000, 0.02, 0.85)  # share of breath per frequency
    fold = np.r_[1, np.full(N // 2 - 1, 2), 1, np.zeros(N // 2 - 1)]
    out = np.zeros(len(f0) * HOP + 2 * N)
    t = 0.0
    while t < len(f0) - 1:
        k = int(t)
        lm = c0[k] * (1 - t + k) + c0[min(k + 1, len(c0) - 1)] * (t - k)
        H = np.exp(np.fft.rfft(np.fft.irfft(lm, N) * fold))  # minimum phase
        T = SR / f0[k] if f0[k] > 0 else HOP * 0.5
        n = int(T * 1.0) + 1
        nz = rng.standard_normal(n)
        E = np.fft.rfft(nz, N)
        if f0[k] > 0:
            s = np.fft.irfft(H * (np.sqrt(1 - ap**2) * np.sqrt(T) + ap * E), N)
        else:
            s = np.fft.irfft(H * E, N)
        p = t * HOP
        i = int(p)
        out[i : i + N] += s
        t += T / HOP
    y = out[: len(f0) * HOP + HOP * 4]
    return y


if __name__ == "__main__":
    opt = dict(a.split("=") for a in sys.argv[3:])
    y = say(sys.argv[2], **{k: float(v) for k, v in opt.items()})
    sf.write(sys.argv[1], y / np.abs(y).max() * 0.8, SR)
