"""What doughnuts are dipped in, and the doughnuts themselves. As large as those from the oven."""
from food import *
from things.doughnut import RADIUS, THICK

HIGH = 0.95  # of its dough, against a round ring


def around_the_ring(a, b, thick):
    """Points at the angles `a` round the hole and `b` round the dough (0 outside, 90 on top)."""
    out = RADIUS + thick * np.cos(b)
    return np.column_stack([out * np.cos(a), out * np.sin(a), THICK * HIGH + thick * HIGH * np.sin(b)])


def glazed_doughnut(s):
    """With the shape `bare` the glaze lies below the crust; it has the crust's colour, and the game tints it."""
    n, rows = 40, 8
    points, covered, faces = [], [], []
    for i in range(n):
        a = 2 * math.pi * i / n
        low = -8 + 15 * math.sin(5 * a) + 7 * math.sin(8 * a + 1)  # it has run down outside
        b = np.radians(np.linspace(low, 196 + 6 * math.sin(4 * a), rows))
        thick = THICK + 0.0042 * np.sin(np.linspace(0.0, 1, rows) * math.pi) ** 0.35 + 0.0004
        points.append(around_the_ring(a, b, THICK * 0.93))
        covered.append(around_the_ring(a, b, thick))
    for i in range(n):
        for k in range(rows - 1):
            j = (i + 1) % n
            faces.append([i * rows + k, j * rows + k, j * rows + k + 1, i * rows + k + 1])
    glaze = Piece(np.vstack(covered), faces, "#DF9B4C", "gloss")
    glaze.keys["bare"] = np.vstack(points)
    s.add("glazed_doughnut", [glaze], loose=True)

    a, b = np.meshgrid(
        np.linspace(0, 2 * np.pi, 32, endpoint=False), np.linspace(0, 2 * np.pi, 14, endpoint=False), indexing="ij"
    )
    dough = Piece(
        around_the_ring(a.ravel(), b.ravel(), THICK),
        [
            [i * 14 + j, (i + 1) % 32 * 14 + j, (i + 1) % 32 * 14 + (j + 1) % 14, i * 14 + (j + 1) % 14]
            for i in range(32)
            for j in range(14)
        ],
        "#DF9B4C",
        "soft",
    )
    x, y, z = dough.points.T
    dough.colours = mix("#C98238", "#EDB162", smooth_step(z / (2 * THICK) * 1.3 - 0.1))
    waist = np.exp(-(((z - THICK * HIGH) / 0.006) ** 2)) * (np.hypot(x, y) > RADIUS)
    dough.colours = dough.colours + (rgb("#F9DCA6") - dough.colours) * (0.75 * waist)[:, None]
    s.add("glazed_doughnut_dough", [dough], under="glazed_doughnut", loose=True)


def glaze_bowl(s):
    """Wide enough for a doughnut; chocolate with ribbons of pink and white. With the shape `plain` these are thin as threads."""
    shell = lathe(
        [
            (0, 0),
            (0.09, 0),
            (0.1, 0.008),
            (0.138, 0.04),
            (0.15, 0.072),
            (0.146, 0.079),
            (0.139, 0.072),
            (0.128, 0.05),
            (0, 0.03),
        ],
        ["#4FA9D8"] * 4 + ["#FFFDF6"] * 5,
        44,
        "gloss",
    )
    s.add("glaze_bowl", [shell], loose=True)
    n, rows, twist = 72, 14, 3.5  # its rows follow the ribbons
    points, faces = [(0, 0, 0.0015)], [[0, 1 + i, 1 + (i + 1) % n] for i in range(n)]
    for k in range(rows):
        f = (k + 1) / rows
        points += [
            (
                0.137 * f * math.cos(a - twist * f),
                0.137 * f * math.sin(a - twist * f),
                0.0015 * math.cos(f * 9) - 0.001 * f,
            )
            for a in np.linspace(0, 2 * math.pi, n, endpoint=False)
        ]
        if k:
            first = 1 + (k - 1) * n
            faces += [[first + i, first + n + i, first + n + (i + 1) % n, first + (i + 1) % n] for i in range(n)]
    liquid = Piece(np.array(points), faces, "#7A3F22", "gloss")
    x, y, _ = liquid.points.T
    r, a = np.hypot(x, y) / 0.137, np.arctan2(y, x)
    swirl = np.sin(2 * (a + twist * r))
    liquid.colours = mix("#7A3F22", "#FF8FB0", smooth_step((swirl - 0.2) * 1.7 + 0.2))
    white = smooth_step((np.sin(2 * (a + twist * r) + 2.4) - 0.55) * 2.4)
    liquid.colours = liquid.colours + (rgb("#FFF1DA") - liquid.colours) * white[:, None]
    brown = (
        np.exp(-np.linalg.norm(liquid.colours[-n:] - rgb("#7A3F22"), axis=1) * 40) + 0.0005
    )  # how wide each row may be
    shift = np.cumsum(brown) / brown.sum() * 2 * math.pi - np.linspace(0, 2 * math.pi, n, endpoint=False)
    turn = np.concatenate([[0], np.tile(shift, rows)])
    liquid.keys["plain"] = np.column_stack(
        [x * np.cos(turn) - y * np.sin(turn), x * np.sin(turn) + y * np.cos(turn), liquid.points[:, 2]]
    )
    s.add("glaze_bowl_liquid", [liquid], (0, 0, 0.056), under="glaze_bowl", loose=True)


def sprinkle(s):
    """White, to be tinted. It lies along x."""
    s.add("sprinkle", [pebble((0, 0, 0), (0.0115, 0.0048, 0.0048), "#FFFFFF", 1, finish="soft")], loose=True)


FILES = {"glazed_doughnut": glazed_doughnut, "glaze_bowl": glaze_bowl, "sprinkle": sprinkle}
