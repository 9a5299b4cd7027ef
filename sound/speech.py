"""The spoken lines: recordings/ -> ../resources/sound/voice. `record` makes the recordings."""
import os
import soundfile as sf
from scipy.signal import resample_poly
import sfx, snd, tables


def recording(name):
    """name: "en/02014" """
    return f"{tables.HERE}/recordings/{name}.flac"


def is_recorded(name):
    return os.path.exists(recording(name))


def make(name, path):
    """puts the speaker into Pobbi's kitchen"""
    x, sr = sf.read(recording(name))
    snd.save(path, sfx.around(resample_poly(x, snd.SR, sr)), "voice", quality=2)
