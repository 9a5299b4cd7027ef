"""Chocolate that melts in a small bowl over water."""
from food import *


def melting_bowl(s):
    """The bowl, four chunks in it and the liquid that rises as they sink."""
    steel = lathe(
        [
            (0, 0.004),
            (0.06, 0.004),
            (0.105, 0.03),
            (0.128, 0.078),
            (0.137, 0.082),
            (0.137, 0.09),
            (0.126, 0.09),
            (0.118, 0.078),
            (0.096, 0.038),
            (0.056, 0.014),
            (0, 0.012),
        ],
        ["#9FD8F0"] * 4 + ["#FFFDF6"] * 3 + ["#FFF6E6"] * 4,
        34,
        "gloss",
    )
    s.add("melting_bowl", [steel], loose=True)
    liquid = lathe([(0.1, 0), (0.095, 0.004), (0, 0.006)], "#8A4B28", 30, "gloss")
    liquid.faces = [f for f in liquid.faces if len(f) < 5]
    s.add("chocolate_liquid", [liquid], (0, 0, 0.026), loose=True)
    for i in range(5):
        r, a = (0, 0) if i == 4 else (0.046, i * math.pi / 2 + 0.4)
        chunk = block((0.05, 0.042, 0.026), 0.007, "#6E3A20", steps=2, finish="gloss", top="#8A5030")
        s.add(
            f"chocolate_chunk_{i}",
            [chunk.moved(turn=(12 * (i % 3 - 1), 9 * (i % 2), 50 * i))],
            (r * math.cos(a), r * math.sin(a), 0.034 + 0.022 * (i == 4)),
            loose=True,
        )


FILES = {"melting_bowl": melting_bowl}
