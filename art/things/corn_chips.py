from baked import *
from food import *
from things.melting import *


def chips_bowl(s):
    """The bowl with all that is laid into it, as `onion_soup`."""
    s.add("chips_bowl", from_above([chips_plate()]), loose=True)
    s.add("chips", from_above(chips()), under="chips_bowl", loose=True)
    melted(s, "chips_melted", 0.098, (0, 0, 0.0945), "chips_bowl", high=0.028, colours=CHIPS_CHEESE)
    for i, at in enumerate(((0.045, 0.024, 0.108), (-0.05, -0.01, 0.108))):
        s.add(f"chips_cheese_{i}", heap_of_cheese(i + 7, 0.062), at, under="chips_bowl", loose=True)
    s.add(
        "chips_pepper",
        [dice((0.058, 0.028, 0.014), 0.006, "#F5412F", p, (8, -6, 40 * k), "gloss") for k, p in enumerate(PEPPERS)],
        under="chips_bowl",
        loose=True,
    )
    s.add(
        "chips_olives",
        from_above([ring(0.0165, 0.008, "#4A3B52").moved(p, (12, 9 * (-1) ** k, 0)) for k, p in enumerate(OLIVES)]),
        under="chips_bowl",
        loose=True,
    )


FILES = {"chips_bowl": chips_bowl}
