"""Little balls of minced meat."""
from food import *


def meatball(s):
    ball_ = pebble((0, 0, 0), 0.042, "#C0704A", 3, finish="soft")
    bumps = (
        np.sin(ball_.points[:, 0] * 170 + 1) * np.sin(ball_.points[:, 1] * 150) * np.sin(ball_.points[:, 2] * 160 + 2)
    )
    ball_.points *= (1 + 0.06 * bumps)[:, None]
    ball_.colours = mix("#A8552E", "#DE8A62", smooth_step(0.5 + 0.6 * bumps + ball_.points[:, 2] * 8))
    s.add("meatball", [ball_], loose=True)


FILES = {"meatball": meatball}
