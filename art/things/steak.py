"""A steak and its egg, as they lie in a pan."""
from food import *
from beef import *


WIDE = 0.14  # half of its picture's side

VEINS = [  # a way and its width
    ([(-0.1, 0.002), (-0.078, 0.012), (-0.056, 0.008), (-0.03, 0.018)], 0.0025),
    ([(-0.074, 0.011), (-0.058, 0.028), (-0.036, 0.032)], 0.002),
    ([(-0.03, 0.046), (-0.014, 0.042), (0.002, 0.05)], 0.002),
    ([(-0.094, -0.03), (-0.066, -0.026), (-0.046, -0.034), (-0.022, -0.03)], 0.0025),
    ([(-0.062, -0.026), (-0.044, -0.014), (-0.022, -0.012)], 0.002),
    ([(-0.062, -0.054), (-0.04, -0.05), (-0.02, -0.056)], 0.0022),
    ([(0.012, 0.052), (0.018, 0.036), (0.036, 0.03), (0.05, 0.018)], 0.0025),
    ([(0.018, 0.035), (0.004, 0.022), (0.006, 0.006)], 0.002),
    ([(0.094, 0.052), (0.076, 0.044), (0.056, 0.05)], 0.0022),
    ([(0.104, 0.02), (0.086, 0.022), (0.074, 0.01), (0.054, 0.004)], 0.0024),
    ([(0.004, -0.042), (0.02, -0.032), (0.026, -0.016), (0.042, -0.012)], 0.0022),
]


def marbled():
    """What one sees of it from above."""

    def paint(x, y):
        x, y = x * WIDE, y * WIDE
        a, r = polar(x, y)
        deep = reach(a) - r - rim(a)  # in the meat
        colour = mix(RAW, "#EE6A58", 0.6 * smooth_step(0.5 + 0.5 * np.sin(x * 60 + 2 * np.sin(y * 45))))
        lay = lambda over, share: colour + (rgb(over) - colour) * smooth_step(share)[..., None]
        colour = lay("#C93632", 1 - deep / 0.012)
        for way, wide in VEINS:
            line = curve(way, 70)
            slim = wide * np.sin(np.linspace(0.12, 3, 70)) ** 0.7
            far = np.hypot(x[..., None] - line[:, 0], y[..., None] - line[:, 1]) - slim
            colour = lay("#FFC0AC", 0.5 - far.min(-1) / 0.0016)
        return lay(RAW_FAT, 0.5 - deep / 0.0016)

    return picture("steak", 512, paint)


def raw_steak():
    """Still white above and below: `wear` gives it its colours."""
    piece = steak_body()
    piece.colours = mix("#FFFFFF", rgb(RAW) / rgb(RAW_FAT), lean(piece))
    return piece


def wear(thing, points):
    """Lays the picture over a steak, above and below. `points`: of the steak before it was bent."""
    mesh = thing.data
    spots = 0.5 + points[:, :2] / (2 * WIDE)
    mesh.uv_layers.new(name="UVMap").data.foreach_set("uv", spots[[loop.vertex_index for loop in mesh.loops]].ravel())
    mesh.materials[0] = material("gloss", marbled())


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


def glints():
    """Light on a steak that has been oiled: a few streaks along its fat, and a drop beside each."""
    streaks = []
    for start, end, thick in (
        (150, 112, 0.0032),
        (104, 98, 0.003),
        (58, 26, 0.003),
        (17, 12, 0.0028),
        (218, 200, 0.0028),
    ):
        a = np.radians(np.linspace(start, end, 9))
        r = (reach(a) - rim(a)) * 0.88
        x, y = r * np.cos(a), r * np.sin(a)
        line = np.column_stack([x, y, height(x, y)])
        streaks.append(sweep(line, thick * np.sin(np.linspace(0.5, 2.64, 9)), "#FFF3EA", 6, finish="glow", flat=0.4))
    return streaks


def dent(points, x, y, radius=0.045):
    """Where a finger presses, the meat is thin and wells up around it."""
    far = np.hypot(points[:, 0] - x, points[:, 1] - y) / radius
    pressed = np.exp(-(far**2)) - 0.25 * np.exp(-((far - 1.6) ** 2) / 0.18)
    return np.column_stack([points[:, 0], points[:, 1], points[:, 2] * (1 - 0.75 * pressed)])


def steak(s):
    """Raw on its outside; `_Degree` makes it brown. A dent for a finger to the left, in the middle and to the right."""
    piece = raw_steak()
    oil = glints()
    for k, (x, y) in enumerate(((-0.075, 0), (0, 0.005), (0.072, 0.025))):
        for part in (piece, *oil):
            part.keys[f"dent_{k}"] = dent(part.points, x, y)
    s.add("steak", [piece], loose=True)
    wear(s.things["steak"], piece.points)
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
