"""Flat food that the game folds and rolls: closed meshes of an even grid."""
from food import *


def sheet(wide, deep, thick, columns, rows, colour, round_=0.0, finish="soft"):
    """Its ground is z = 0. `round_` 1 makes the rectangle an ellipse. `colour` answers the colours for points."""
    u, v = np.meshgrid(np.linspace(-1, 1, columns), np.linspace(-1, 1, rows), indexing="ij")
    u, v = u.ravel(), v.ravel()
    x = u * np.sqrt(1 - round_ * v * v / 2) * wide / 2
    y = v * np.sqrt(1 - round_ * u * u / 2) * deep / 2
    rim = np.maximum(np.abs(u), np.abs(v))
    swell = thick * (1 - 0.75 * smooth_step((rim - 0.9) / 0.1))
    n = columns * rows
    low, high = np.column_stack([x, y, (thick - swell) * 0.4]), np.column_stack([x, y, thick * 0.4 + swell * 0.6])
    faces = []
    for i in range(columns - 1):
        for k in range(rows - 1):
            a, b, c, d = i * rows + k, (i + 1) * rows + k, (i + 1) * rows + k + 1, i * rows + k + 1
            faces += [[a, d, c, b], [n + a, n + b, n + c, n + d]]
    edge = (
        [i * rows for i in range(columns)]
        + [(columns - 1) * rows + k for k in range(1, rows)]
        + [i * rows + rows - 1 for i in range(columns - 2, -1, -1)]
        + [k for k in range(rows - 2, 0, -1)]
    )
    faces += [[a, b, n + b, n + a] for a, b in zip(edge, edge[1:] + edge[:1])]
    piece = Piece(np.vstack([low, high]), faces, "#FFFFFF", finish)
    piece.colours = colour(piece.points)
    return piece


def pork_sheet(s):
    """A pale slice, its layers along x. It is rolled up from one end."""
    bands = np.array([0, 0.16, 0.2, 0.36, 0.42, 0.62, 0.68, 0.84, 0.9, 1.0])
    tones = np.array(
        [rgb(c) for c in ["#F2B7A2"] * 2 + ["#FFF3E8"] * 2 + ["#EE9F8C"] * 2 + ["#FFF3E8"] * 2 + ["#E9C79A"] * 2]
    )

    def layers_(p):
        f = p[:, 1] / 0.125 + 0.5 + 0.025 * np.sin(p[:, 0] * 40)
        return np.column_stack([np.interp(f, bands, tones[:, k]) for k in range(3)])

    s.add("pork_sheet", [sheet(0.28, 0.125, 0.0095, 44, 15, layers_, finish="gloss")], loose=True)


def toasted(light, spots, seed=0.0):
    def colours(p):
        spot_ = np.sin(p[:, 0] * 58 + seed) * np.sin(p[:, 1] * 52 + 1) + 0.3 * np.sin(p[:, 0] * 33 + p[:, 1] * 41)
        return mix(light, spots, smooth_step((spot_ - 0.15) * 0.9))

    return colours


def pancake(s):
    s.add("pancake", [sheet(0.25, 0.25, 0.007, 27, 21, toasted("#FBDDA2", "#D99548"), 1.0)], loose=True)


def wrapper(s):
    """For spring rolls: nearly square, pale."""
    s.add("wrapper", [sheet(0.27, 0.27, 0.006, 23, 29, toasted("#FFF3D6", "#F6DDAA", 2), 0.22)], loose=True)


FILES = {"pork_sheet": pork_sheet, "pancake": pancake, "wrapper": wrapper}
