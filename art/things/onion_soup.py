from food import *
from things.melting import *


def onion_soup(s):
    """The crock with all that is laid into it. `_melted` is the cheese after baking; before, it hides below the shreds."""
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
    rings = []
    for k, (far, a) in enumerate(
        [(0.106, 0.3 + k * 0.898) for k in range(7)] + [(0.045, 0.9 + k * 2.1) for k in range(3)]
    ):
        radius = 0.022 + 0.0035 * (k % 3)
        one = ring(radius, 0.0062, "#FFF3F0")
        one.colours[np.hypot(*one.points[:, :2].T) > radius + 0.002] = rgb("#C27AB2")  # red on its outside
        rings.append(one.moved((far * math.cos(a), far * math.sin(a), 0.004), (6, -8 + 4 * (k % 5), 0)))
    s.add(
        "soup_crock_soup",
        [
            lathe([(0.146, 0), (0.12, 0.002), (0, 0.002)], ["#8E4A1E", "#A65A26", "#B5662E"], 36, "gloss"),
            *from_above(rings),
        ],
        (0, 0, 0.084),
        under="soup_crock",
        loose=True,
    )
    oval = [(0.076 * math.cos(a), 0.058 * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 22, endpoint=False)]
    for i, (at, turn) in enumerate((((0.062, 0.028, 0.099), (9, 11, 38)), ((-0.06, 0.0, 0.1), (-4, -12, -38)))):
        slice_ = cookie(oval, 0.034, 0.012, "#D98A3E", "soft", 2, top="#FFEBC2")  # of the baguette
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
    melted(s, "soup_melted", 0.151, (0, 0, 0.1), "soup_crock", drips=(250, 285, 205), high=0.052)
    for i, at in enumerate(((0.045, 0.02, 0.13), (-0.05, -0.004, 0.13))):
        s.add(f"soup_cheese_{i}", heap_of_cheese(i, 0.058), at, under="soup_crock", loose=True)
    s.add("soup_leaf", from_above(leaves()), (0.0, -0.03, 0.158), under="soup_crock", loose=True)


FILES = {"onion_soup": onion_soup}
