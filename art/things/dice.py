"""Vegetables that were diced."""
from food import *
from cucumber_dice import few_small


def diced(s):
    s.add("carrot_dice", [dice(0.046, 0.009, "#FF8A2B", (0, 0, -0.023), finish="gloss", top="#FFA24A")], loose=True)
    rng = np.random.default_rng(7)
    for i, count in enumerate((4, 3, 5, 3)):
        s.add(f"cucumber_dice_{i}", few_small(rng, count), (0.1 + 0.07 * i, 0, 0), loose=True)


FILES = {"diced": diced}
