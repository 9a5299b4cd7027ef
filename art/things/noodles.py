"""Single noodles, straight along x and of equal length: in play each of them bends on its own."""
from food import *

LONG = 0.72


def strands(name, thick, tones, flat=1.0, around=5, edge=None, sections=25, tips=(1, 1, 1, 1)):
    """`edge`: the colour along both sides of flat ones. Without it a nest of them looks like dough. `tips`: how thick the
    first sections from each end are: a blunt end looks torn."""

    def make(s):
        line = [(x, 0, 0) for x in np.linspace(-LONG / 2 + thick, LONG / 2 - thick, sections)]
        from_end = np.minimum(np.arange(sections), np.arange(sections)[::-1])
        for i, tone in enumerate(tones):
            slim = thick * np.interp(from_end, range(4), tips)
            strand = sweep(line, slim, tone, around, finish="gloss", flat=flat)
            if edge:
                strand.colours[np.abs(strand.points[:, 1]) > 0.9 * thick] = rgb(edge)
            s.add(f"{name}_{i}", strand, loose=True)

    return make


def nest(rings, thick, colours, rng, radius=0.125, rise=0.07, flat=1.0, around=7, finish="gloss"):
    """For pictures: strands that go round in loops, the outer ones below."""
    pieces = []
    for i in range(rings):
        r = radius * (1 - 0.58 * i / rings) + rng.uniform(-0.006, 0.006)
        a = np.linspace(0, 2 * math.pi * rng.uniform(0.8, 0.97), 16)
        wave = 1 + 0.07 * np.sin(3 * a + i * 1.7)
        line = np.column_stack([r * wave * np.cos(a), r * wave * np.sin(a), 0.01 * np.sin(2 * a + i)])
        pieces.append(
            sweep(line, thick, colours[i % len(colours)], around, finish=finish, flat=flat).moved(
                (0, 0, thick + rise * (1 - r / radius) / 0.58 + 0.006 * (i % 2)),
                (rng.uniform(-8, 8), rng.uniform(-8, 8), rng.uniform(0, 360)),
            )
        )
    return pieces


FILES = {
    "spaghetti": strands("spaghetti", 0.0105, ("#FFE07A", "#FFCB50", "#FFD766"), sections=40, tips=(0.3, 0.66, 0.9, 1)),
    "wide_noodles": strands(
        "wide_noodle", 0.0145, ("#F7DFB4", "#EFCB92", "#FBE9C8"), flat=0.45, around=6, edge="#C98E4E"
    ),
}
