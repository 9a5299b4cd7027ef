"""Ribs, and the rock sugar that makes them shine."""
from food import *


def rib(s):
    """Fried, without its sauce."""
    meat = pebble((0, 0, 0), (0.05, 0.038, 0.032), "#C8703A", 2, finish="gloss")
    meat.points *= (1 + 0.07 * np.sin(meat.points[:, 0] * 110 + 1) * np.sin(meat.points[:, 1] * 120))[:, None]
    meat.colours = mix("#A8582C", "#F0A05A", smooth_step((meat.points[:, 2] + 0.022) / 0.05))
    bone = [
        sweep([(-0.062, 0, 0), (0.062, 0, 0)], 0.0115, "#FFF3DC", 8),
        *[pebble((0.073 * side, 0.0105 * k, 0), 0.0145, "#FFF9EC", 1) for k in (1, -1) for side in (1, -1)],
    ]
    s.add("rib", [meat, *bone], loose=True)


def rock_sugar(s):
    for i, size in enumerate((1.0, 0.85, 1.1)):
        lump_ = dice((0.034 * size, 0.03 * size, 0.028 * size), 0.008, "#FFF1C8", (0, 0, -0.014 * size), finish="gloss")
        lump_.colours = mix("#F6CF8A", "#FFFBEA", smooth_step((lump_.points[:, 2] + 0.014) / 0.026))
        s.add(f"rock_sugar_{i}", [lump_.moved(turn=(14 * i, 20 - 9 * i, 31 * i))], (0.06 * i, 0, 0), loose=True)


FILES = {"rib": rib, "rock_sugar": rock_sugar}
