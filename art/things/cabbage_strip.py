"""Strips of cabbage."""
from food import *


def cabbage_strip(s):
    for i in range(3):
        a = np.linspace(0, 1, 9)
        line = np.column_stack([(a - 0.5) * 0.11, 0.009 * np.sin(a * 5 + i), 0.007 * np.sin(a * 8 + 2 * i)])
        strip = sweep(line, 0.019, "#CBE88A", 8, smooth=14, finish="soft", flat=0.32)
        x, y, z = strip.points.T
        strip.colours = mix("#FBFBE6", "#8CCB4A", smooth_step((x + 0.055) / 0.1 + 0.2 * np.sin(y * 160)))
        s.add(f"cabbage_strip_{i}", [strip], (0, 0.06 * i, 0), loose=True)


FILES = {"cabbage_strip": cabbage_strip}
