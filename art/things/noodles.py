"""Noodles as they lie in a pan: nests of single strands."""
from food import *


def nest(rings, thick, colours, rng, radius=0.125, rise=0.07, flat=1.0, around=7, finish="gloss"):
    """Strands that go round in loops, the outer ones below."""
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


SIZE = 1.3  # of a nest in the pan


def lifted(x, y, z):
    """Lies against the pan, wherever it reaches."""
    return np.column_stack([x, y, z + (pan(np.hypot(x, y) * SIZE) - 0.014) / SIZE])


def spaghetti(s):
    pieces = nest(17, 0.0095, ("#FFE07A", "#FFCB50", "#FFD766"), np.random.default_rng(4))
    for piece in pieces:
        piece.points = lifted(*piece.points.T)
    s.add("spaghetti_nest", pieces, loose=True)


def wide_noodles(s):
    """`slack` lets them sag, `long` is their full length: each strand reaches further round the pan."""
    rng, pieces = np.random.default_rng(7), []
    for i in range(13):
        share, turn, lean = i / 13, rng.uniform(0, 360), (rng.uniform(-6, 6), rng.uniform(-6, 6))
        a = np.linspace(0, 2 * math.pi * 0.93, 20)

        def strand(radius, waves, high):
            r = radius * (1 - 0.6 * share) * (1 + waves * np.sin(4 * a + i * 1.7))
            line = np.column_stack([r * np.cos(a), r * np.sin(a), 0.006 * np.sin(3 * a + i)])
            piece = sweep(line, 0.0125, ("#F7DFB4", "#EFCB92", "#FBE9C8")[i % 3], 6, finish="gloss", flat=0.6)
            return piece.moved((0, 0, 0.012 + high * share + 0.005 * (i % 2)), (*lean, turn))

        piece, sagging, full = strand(0.1, 0.05, 0.07), strand(0.105, 0.07, 0.05), strand(0.136, 0.09, 0.06)
        piece.keys["slack"], piece.keys["long"] = lifted(*sagging.points.T), lifted(*full.points.T)
        piece.points = lifted(*piece.points.T)
        pieces.append(piece)
    s.add("wide_noodles_nest", pieces, loose=True)


FILES = {"spaghetti_nest": spaghetti, "wide_noodles_nest": wide_noodles}
