"""Vegetables that were diced."""
from food import *


def diced(s):
    s.add("carrot_dice", [dice(0.046, 0.009, "#FF8A2B", (0, 0, -0.023), finish="gloss", top="#FFA24A")], loose=True)
    cucumber = dice(0.046, 0.009, "#D9F0A4", (0, 0, -0.023), finish="gloss")
    cucumber.colours[cucumber.points[:, 0] > 0.021] = rgb("#4FA83A")
    s.add("cucumber_dice", [cucumber], (0.1, 0, 0), loose=True)


FILES = {"diced": diced}
