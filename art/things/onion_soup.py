from food import *
from things.melting import *
from things.onion import RINGS, soft_ring

BROTH = ["#B9743A", "#CA8142", "#D48846", "#DA8D49", "#DC8F4A", "#DC8F4A", "#DC8F4A"]  # from its edge, as in the pan
BREADS = (((0.062, 0.028, 0.099), (9, 11, 38)), ((-0.06, 0.0, 0.1), (-4, -12, -38)))


def swimming(places):
    """Rings of onion as the pan has browned them, half sunk: (x, y, which one) for each."""
    return from_above(
        [
            soft_ring(i, RINGS[i], 18, 0.44, 0.45).moved((x, y, 0.0015), (7 - 5 * (k % 4), 6 * (k % 3) - 6, 50 * k))
            for k, (x, y, i) in enumerate(places)
        ]
    )


# ------------------------------------------------------------------ the cheese on its way

CHEESE = (0, 0, 0.1)
WIDE, DEEP, THICK = 0.076, 0.058, 0.034  # half a slice of bread, and its height
SEAM = np.array([0, 0.014])  # there the slices meet


def on_bread(points):
    """For each slice how far from its middle the points lie (1: at its crust), and how high its upper side is there."""
    for at, turn in BREADS:
        way = turn_matrix(turn)
        top, normal = np.array(at) + way @ [0, 0, THICK], way[:, 2]
        high = top[2] - (points - top[:2]) @ normal[:2] / normal[2]
        inside = (np.column_stack([points, high]) - at) @ way
        yield np.hypot(inside[:, 0] / WIDE, inside[:, 1] / DEEP), high


def level(points):
    """The height of the slices' upper sides, also beside them."""
    slices = list(on_bread(points))
    near = [np.exp(-8 * far) for far, _ in slices]
    between = sum(n * high for n, (_, high) in zip(near, slices)) / sum(near)
    return np.max([between, *[np.where(far < 1, high, 0) for far, high in slices]], axis=0)


def edge(angles):
    """From the seam to the crust of whichever slice reaches farther."""
    steps = np.linspace(0.03, 0.16, 66)
    is_bread = lambda points: np.min([far for far, _ in on_bread(points)], axis=0) < 1
    rays = [is_bread(SEAM + steps[:, None] * [math.cos(a), math.sin(a)]) for a in angles]
    return np.array([max(steps[ray], default=steps[0]) for ray in rays])


def melting():
    """
    It begins inside the bread (`shreds`), comes out on both slices (`slices`), leans over their crusts (`over`), runs down
    into the soup (`running`), and then takes its own shape, up to the rim.
    """
    radius, soup = 0.151, 0.088
    rings = (0, 0.72, 0.84, 0.92, 0.98, 1)
    pieces = melted_cheese(radius, 0.052, ("#FFCF45", "#FFE38A"), (250, 285, 205), (0.18, 0.54, 0.84, 0.92))
    cheese, *drips = pieces
    x, y, _ = cheese.points.T
    part, angles = np.minimum(np.hypot(x, y) / radius, 1), np.arctan2(y, x)
    way, crust = np.column_stack([np.cos(angles), np.sin(angles)]), edge(angles)

    def at(inside, *beyond):
        """So far from the seam: a share of the bread, then beyond its crust."""
        far = np.array([np.interp(p, rings, [0, c * inside, *(c + np.array(beyond))]) for p, c in zip(part, crust)])
        there = SEAM + way * far[:, None]
        return there * np.minimum(0.147 / np.maximum(np.hypot(*there.T), 1e-9), 1)[:, None]

    def put(name, there, high):
        cheese.keys[name] = np.column_stack([there, high]) - CHEESE
        for drip in drips:  # they come out of the rim at last
            middle = drip.points.mean(axis=0)
            drip.keys[name] = (drip.points - middle) * 0.1 + middle * [0.92, 0.92, 1] - [0, 0, 0.02]

    there = SEAM + way * (part * crust * 0.7)[:, None]
    put("shreds", there, level(there) - 0.003 - 0.014 * np.min([far for far, _ in on_bread(there)], axis=0))
    there = SEAM + way * (part * crust * 0.93)[:, None]
    put("slices", there, level(there) + 0.007 * (1 - part**4) - 0.002)
    there = at(0.85, -0.003, 0.005, 0.012, 0.013)
    put("over", there, level(there) + np.interp(part, rings, [0.009, 0.007, 0.006, 0.003, -0.005, -0.012]))
    there = at(0.9, 0.005, 0.014, 0.032, 0.036)
    sunk = np.interp(part, rings, [0, 0, 0.05, 0.55, 0.9, 1])
    put("running", there, (level(there) + 0.008) * (1 - sunk) + soup * sunk)
    return from_above(pieces)


def onion_soup(s):
    """The crock with all that is laid into it. `_melted` is the cheese after baking; see `melting`."""
    brown, dark = "#C8693A", "#8A4226"
    outside = [(0, 0), (0.08, 0), (0.086, 0.012), (0.138, 0.036), (0.158, 0.072), (0.166, 0.1), (0.157, 0.107)]
    shell = [
        lathe(
            outside + [(0.147, 0.098), (0.135, 0.07), (0, 0.06)],
            [dark] * 2 + [brown] * 2 + ["#D9824A"] + ["#F0B070"] * 2 + ["#F2BE90", "#E9AB78", "#DE9A64"],
            40,
            "gloss",
        ),
        *[
            sweep(
                [
                    (x * 0.152, -0.038, 0.07),
                    (x * 0.198, -0.03, 0.076),
                    (x * 0.198, 0.03, 0.076),
                    (x * 0.152, 0.038, 0.07),
                ],
                0.0145,
                dark,
                7,
                smooth=6,
            ).moved(
                turn=(0, 0, 28)
            )  # away from what comes beside it
            for x in (1, -1)
        ],
    ]
    s.add("soup_crock", from_above(shell), loose=True)
    rings = [(0.1 * math.cos(a), 0.1 * math.sin(a), k % 3) for k, a in enumerate(np.radians(range(-84, 276, 45)))]
    rings += [(0.03, -0.028, 1), (-0.033, -0.016, 0), (0.012, 0.04, 2)]
    s.add(
        "soup_crock_soup",
        [
            lathe([(0.146, 0), *[(r, 0.002) for r in (0.125, 0.1, 0.075, 0.05, 0.025, 0)]], BROTH, 36, "gloss"),
            *swimming(rings),
        ],
        (0, 0, 0.084),
        under="soup_crock",
        loose=True,
    )
    oval = [(WIDE * math.cos(a), DEEP * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 22, endpoint=False)]
    for i, (at, turn) in enumerate(BREADS):
        slice_ = cookie(oval, THICK, 0.012, "#D98A3E", "soft", 2, top="#FFEBC2")  # of the baguette
        rng = np.random.default_rng(i + 2)
        holes = [
            pebble(
                (
                    0.05 * math.sqrt(rng.uniform()) * math.cos(k * 2.4),
                    0.036 * math.sqrt(rng.uniform()) * math.sin(k * 2.4),
                    0.034,
                ),
                (rng.uniform(0.005, 0.009), rng.uniform(0.004, 0.006), 0.0012),
                "#EFC98C",
                0,
            )
            for k in range(9)
        ]
        s.add(f"soup_bread_{i}", from_above([slice_, *holes]), at, turn, under="soup_crock", loose=True)
    s.add("soup_melted", melting(), CHEESE, under="soup_crock", loose=True)
    for i, at in enumerate(((0.045, 0.02, 0.13), (-0.05, -0.004, 0.13))):
        s.add(f"soup_cheese_{i}", heap_of_cheese(i, 0.058), at, under="soup_crock", loose=True)
    s.add("soup_leaf", from_above(leaves()), (0.0, -0.03, 0.158), under="soup_crock", loose=True)


def pan_onions():
    """They lie on the soup in a saucepan."""
    return swimming(
        [(-0.055, -0.03, 0), (0.02, -0.062, 1), (0.058, 0.0, 0), (0.0, 0.05, 0), (-0.058, 0.045, 2), (0, 0, 1)]
    )


FILES = {"onion_soup": onion_soup, "pan_onions": Whole(pan_onions)}
