"""Vegetables and fruit that were diced."""
from food import *


def diced(s):
    s.add("carrot_dice", [dice(0.046, 0.009, "#FF8A2B", (0, 0, -0.023), finish="gloss", top="#FFA24A")], loose=True)
    cucumber = dice(0.046, 0.009, "#D9F0A4", (0, 0, -0.023), finish="gloss")
    cucumber.colours[cucumber.points[:, 0] > 0.021] = rgb("#4FA83A")
    s.add("cucumber_dice", [cucumber], (0.1, 0, 0), loose=True)


def mango_dice(s):
    """Soft and juicy, no two alike."""
    for i in range(12):
        wide, long_, high = 0.044 + 0.003 * (i % 3), 0.047 + 0.004 * (i % 4), 0.038 + 0.003 * (i % 2)
        flesh, light = (("#FFB12E", "#FFCF58"), ("#FFA826", "#FFC64A"))[i % 2]
        die = dice((wide, long_, high), 0.006, flesh, (0, 0, -high / 2), finish="gloss", top=light)
        s.add(f"mango_die_{i}", [die], (0.07 * (i % 4), 0.07 * (i // 4), 0), loose=True)


FILES = {"diced": diced, "mango_dice": mango_dice}
