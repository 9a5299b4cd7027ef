from food import *
from things.melting import *


def chip(rng, at, turn):
    corner = [
        (0.06 * math.cos(a) + 0.012 * math.cos(b), 0.058 * math.sin(a) + 0.012 * math.sin(b))
        for a in np.radians([90, 210, 330])
        for b in (a - 0.8, a + 0.8)
    ]
    return cookie(corner, 0.012, 0.004, "#E8912A", "soft", 1, top=("#FFC04A", "#FAAE38")[rng.integers(2)]).moved(
        at, turn
    )


def chips_bowl(s):
    """The bowl with all that is laid into it, as `onion_soup`."""
    outside = [(0, 0), (0.08, 0), (0.085, 0.01), (0.145, 0.035), (0.184, 0.088), (0.178, 0.096)]
    bowl_ = lathe(
        outside + [(0.168, 0.084), (0.14, 0.062), (0.09, 0.05), (0, 0.048)],
        [LEAF] * 4 + ["#8CCB4A"] * 2 + ["#FFF6E6", "#F3DDB4", "#DDB97C", "#D3A965"],
        40,
        "gloss",
    )
    s.add("chips_bowl", [bowl_], loose=True)
    rng, chips = np.random.default_rng(4), []
    for k in range(15):
        far, a = 0.108 * math.sqrt((k + 0.5) / 15), k * 2.4
        x, y = far * math.cos(a), far * math.sin(a)
        lean = (rng.uniform(-16, 16) + y * 260, rng.uniform(-16, 16) - x * 260, rng.uniform(0, 120))
        chips.append(chip(rng, (x, y, 0.068 + 0.034 * (1 - far / 0.115) + 0.004 * (k % 3)), lean))
    s.add("chips", chips, under="chips_bowl", loose=True)
    melted(s, "chips_melted", 0.105, (0, 0, 0.094), "chips_bowl", high=0.028, colours=("#FF9A22", "#FFB84A"))
    for i, at in enumerate(((0.045, 0.024, 0.108), (-0.05, -0.01, 0.108))):
        s.add(f"chips_cheese_{i}", heap_of_cheese(i + 7, 0.062), at, under="chips_bowl", loose=True)
    bits = ((0.002, -0.06, 0.118), (0.082, -0.02, 0.112), (-0.05, 0.062, 0.114))
    s.add(
        "chips_pepper",
        [dice((0.058, 0.028, 0.014), 0.006, "#F5412F", p, (8, -6, 40 * k), "gloss") for k, p in enumerate(bits)],
        under="chips_bowl",
        loose=True,
    )
    olives = ((-0.085, -0.05, 0.114), (0.05, -0.065, 0.118), (0.03, 0.08, 0.114), (-0.004, 0.01, 0.134))
    s.add(
        "chips_olives",
        [ring(0.0165, 0.008, "#4A3B52").moved(p, (12, 9 * (-1) ** k, 0)) for k, p in enumerate(olives)],
        under="chips_bowl",
        loose=True,
    )


FILES = {"chips_bowl": chips_bowl}
