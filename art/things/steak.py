"""A steak and its egg, as they lie in a pan."""
from food import *


def with_fat(colours, x, z):
    """A pale rim at the steak's broad end, that runs softly into the meat."""
    fat = smooth_step((-0.03 - x) / 0.07) * smooth_step((0.024 - np.abs(z)) / 0.018)
    return colours + (np.array(rgb("#FFDCC4")) - colours) * 0.85 * fat[:, None]


def grains(piece, side, size=0.0042):
    """Pepper and salt that stick to a steak: 1 above, -1 below."""
    flat = piece.points[(side * piece.points[:, 2] > 0.012)]
    return [
        pebble(
            flat[np.argmin(np.hypot(*(flat[:, :2] - spot).T))],
            size,
            ("#33221E", "#33221E", "#FFF6E8")[k % 3],
            0,
            finish="soft",
        )
        for k, spot in enumerate(SPOTS)
    ]


SPOTS = [
    (0.07 * math.sqrt((k + 0.5) / 15) * math.cos(k * 2.4) * 1.3, 0.065 * math.sqrt((k + 0.5) / 15) * math.sin(k * 2.4))
    for k in range(15)
]


def raw_steak():
    meat = ball((-0.02, 0, 0), (0.115, 0.08, 0.026), "#D8604A").join(
        ball((0.06, 0.028, 0), (0.064, 0.056, 0.024), "#D8604A"), 0.045
    )
    piece = mould(meat, 0.0105, "gloss", budget=1000)
    x, y, z = piece.points.T
    piece.colours = mix(
        "#C84A38", "#F08A72", smooth_step(0.45 + 0.5 * np.sin(x * 70 + 2 * np.sin(y * 45)) * np.sin(y * 80))
    )
    piece.colours = with_fat(piece.colours, x, z)
    return piece


def glints(meat):
    """Light on a steak that has been oiled: a few streaks on its skin."""
    top = meat.points[meat.points[:, 2] > 0.01]
    streaks = []
    for x, y, wide, high in (
        (-0.07, 0.052, 0.02, 0.005),
        (-0.035, 0.06, 0.009, 0.004),
        (0.03, 0.056, 0.028, 0.0045),
        (0.088, 0.045, 0.013, 0.0045),
        (0.075, 0.01, 0.012, 0.004),
        (0.045, -0.002, 0.018, 0.0035),
    ):
        near = top[np.argsort(np.hypot(top[:, 0] - x, top[:, 1] - y))[:3]]
        streaks.append(pebble((x, y, near[:, 2].mean()), (wide, high, 0.0035), "#FFDCC6", 1, finish="glow"))
    return streaks


def dent(points, x, y, radius=0.045):
    """Where a finger presses, the meat is thin and wells up around it."""
    far = np.hypot(points[:, 0] - x, points[:, 1] - y) / radius
    pressed = np.exp(-(far**2)) - 0.25 * np.exp(-((far - 1.6) ** 2) / 0.18)
    return np.column_stack([points[:, 0], points[:, 1], points[:, 2] * (1 - 0.75 * pressed)])


def steak(s):
    """Raw on its outside; `_Degree` makes it brown. A dent for a finger to the left, in the middle and to the right."""
    piece = raw_steak()
    oil = glints(piece)
    for k, (x, y) in enumerate(((-0.075, 0), (0, 0.005), (0.072, 0.025))):
        for part in (piece, *oil):
            part.keys[f"dent_{k}"] = dent(part.points, x, y)
    s.add("steak", [piece], loose=True)
    s.add("steak_oil", oil, loose=True)
    s.add("steak_grains", grains(piece, 1), under="steak", loose=True)
    s.add("steak_grains_below", grains(piece, -1), under="steak_grains", loose=True)


def fried_egg(s):
    white = lathe(
        [(0, -0.004), (0.085, -0.004), (0.092, 0.002), (0.086, 0.008), (0.04, 0.013), (0, 0.014)],
        "#FFFDF6",
        32,
        "gloss",
        smooth=12,
    )
    x, y, z = white.points.T
    a, r = np.arctan2(y, x), np.hypot(x, y)
    white.points[:, :2] *= (1 + 0.1 * np.sin(3 * a + 1) + 0.05 * np.sin(5 * a))[:, None]
    white.colours = mix("#FFFDF6", "#F3C983", smooth_step((r - 0.078) / 0.014))
    s.add(
        "fried_egg",
        [white, pebble((0.004, 0.002, 0.014), (0.036, 0.036, 0.022), "#FFB51C", 2, finish="gloss")],
        loose=True,
    )


FILES = {"steak": steak, "fried_egg": fried_egg}
