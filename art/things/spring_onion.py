from food import *


def spring_onion():
    """Lies along x, the white bulb to the left. Closed skin."""
    body = sweep(
        [(-0.165, 0, 0), (-0.14, 0, 0), (-0.105, 0, 0), (-0.04, 0, 0), (0.07, 0, 0), (0.165, 0, 0)],
        [0.022, 0.043, 0.042, 0.031, 0.032, 0.036],
        "#FFFBEC",
        18,
        smooth=21,
        finish="gloss",
    )
    x, a = body.points[:, 0], np.arctan2(body.points[:, 1], body.points[:, 2])
    green = mix("#C6E98A", "#4FAE3A", smooth_step((x + 0.045) / 0.17))
    streak = smooth_step(np.sin(a * 6) * 1.4 + 0.3) * smooth_step((x + 0.09) / 0.08)
    body.colours = rgb("#FFFBEC") + (green - rgb("#FFFBEC")) * smooth_step((x + 0.1) / 0.09)[:, None]
    body.colours = body.colours + (rgb("#8ED05A") - body.colours) * (streak * 0.45)[:, None]
    return moved([body], (0, 0, 0.046))


def spring_onion_top():
    """The loose ends of its leaves and the little roots."""
    leaves = []
    for side, rise, length, colour in (
        (0.0, 0.12, 0.13, "#4FAE3A"),
        (0.42, 0.2, 0.12, "#6CC23C"),
        (-0.42, 0.1, 0.12, "#3F9A34"),
        (0.1, 0.55, 0.1, "#7ACB48"),
    ):
        way = np.array([1, side, rise])
        way /= np.linalg.norm(way)
        start = np.array([0.19, 0.012 * np.sign(side), 0.046 + 0.012 * rise])
        leaves.append(
            sweep(
                [start, start + way * length * 0.5, start + way * length - [0, 0, 0.02]],
                [0.018, 0.0165, 0.006],
                colour,
                7,
                smooth=5,
                finish="matte",
                flat=0.7,
            )
        )
    roots = [
        sweep(
            [
                (-0.178, 0.01 * y, 0.046 + 0.01 * z),
                (-0.205, 0.024 * y, 0.046 + 0.02 * z),
                (-0.225, 0.03 * y, 0.046 + 0.016 * z),
            ],
            [0.006, 0.005, 0.004],
            "#EBD3A4",
            5,
            finish="matte",
        )
        for y, z in ((0, 1), (1, 0.3), (-1, 0.3), (0.7, -0.8), (-0.7, -0.8))
    ]
    return leaves + roots


def spring_onion_inside():
    def paint(lay, x, y, r, a):
        lay("#CFEFA0", (r - 0.3) * 3)
        for k in (0.42, 0.68):
            lay("#FBFFEA", 1.6 - np.abs(r * (1 + 0.03 * np.sin(2 * a + k * 9)) - k) * 20)
        lay("#8CCB55", (0.17 + 0.03 * np.cos(3 * a) - r) * 14)
        lay("#4FA83A", (r - 0.87) * 14)

    return picture("spring_onion_inside", 256, layers("#EEFACB", paint))


def spring_onion_inside_long():
    def paint(lay, x, y, r, a):
        far = np.abs(x + 0.03 * np.sin(y * 5))
        lay("#CFEFA0", (far - 0.25) * 3)
        for k in (0.4, 0.68):
            lay("#FBFFEA", 1.6 - np.abs(far - k) * 18)
        lay("#A5DC72", (0.1 - far) * 12)
        lay("#4FA83A", (np.abs(x) - 0.87) * 12)

    return picture("spring_onion_inside_long", 256, layers("#EEFACB", paint))


FILES = {"spring_onion": Whole(spring_onion, spring_onion_top, inside=[spring_onion_inside, spring_onion_inside_long])}
