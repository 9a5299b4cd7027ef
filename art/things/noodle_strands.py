"""Single noodles, straight along x and of equal length: in play each of them bends on its own."""
from food import *

LONG = 0.72


def strands(name, thick, tones, flat=1.0, around=5):
    def make(s):
        line = [(x, 0, 0) for x in np.linspace(-LONG / 2 + thick, LONG / 2 - thick, 25)]
        for i, tone in enumerate(tones):
            s.add(f"{name}_{i}", sweep(line, thick, tone, around, finish="gloss", flat=flat), loose=True)

    return make


FILES = {
    "spaghetti": strands("spaghetti", 0.0105, ("#FFE07A", "#FFCB50", "#FFD766")),
    "wide_noodles": strands("wide_noodle", 0.0145, ("#F7DFB4", "#EFCB92", "#FBE9C8"), flat=0.45, around=6),
}
