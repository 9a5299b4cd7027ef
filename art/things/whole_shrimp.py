from food import *

GREY, BLUE, PINK = "#E9C3B4", "#9FB4BE", "#F4907C"


def spine(part):
    """Along its back, from the neck (0) to the tail (1): it lies curled on its side."""
    a = math.radians(-65 + 205 * part)
    r = 0.075
    return np.array((r * math.cos(a), r * math.sin(a), 0.032))


def thickness(part):
    return 0.036 - 0.019 * part


def body(swell, colour, stripe, start=0.0, end=1.0, around=14, smooth=21, high=1.0):
    steps = np.linspace(start, end, 8)
    tube = sweep(
        [spine(t) for t in steps], [thickness(t) + swell for t in steps], colour, around, smooth=smooth, finish="gloss"
    )
    part = (np.degrees(np.arctan2(tube.points[:, 1], tube.points[:, 0])) + 65) % 360 / 205
    tube.colours = mix(colour, stripe, smooth_step(1.6 * np.sin(part * 42) - 0.2) * 0.85)
    return tube


def tail(colour="#F07A66"):
    end, way = spine(1.0), spine(1.04) - spine(0.98)
    way /= np.linalg.norm(way)
    side = np.cross(way, [0, 0, 1])
    return [
        sweep(
            [end, end + way * 0.03 + side * 0.016 * k, end + way * 0.055 + side * 0.03 * k],
            [0.009, 0.014, 0.008],
            colour,
            8,
            smooth=5,
            finish="gloss",
            flat=0.5,
        )
        for k in (-1, 0, 1)
    ]


def shrimp_meat():
    """What is left: pale, with its tail still on."""
    return [body(0, "#FBDACB", "#F3AE9E"), *tail()]


def shrimp_string():
    """A dark thread along its back. The shell hides it."""
    way = []
    for t in np.linspace(0.06, 0.86, 12):
        p, r = spine(t), thickness(t)
        out = p * [1, 1, 0] / np.linalg.norm(p[:2])
        way.append(p + r * (0.62 * out + [0, 0, 0.78]))
    return [sweep(way, [0.0035] + [0.0045] * 10 + [0.003], "#6B4038", 6, smooth=30, finish="gloss")]


def shrimp_shell():
    """Bands around it, and its little legs."""
    legs = []
    for k in range(5):
        p = spine(0.12 + 0.16 * k)
        inward = -p * [1, 1, 0] / np.linalg.norm(p[:2])
        legs.append(
            sweep([p + inward * 0.025, p + inward * 0.05 + [0, 0, -0.012]], [0.006, 0.004], PINK, 5, finish="gloss")
        )
    return [body(0.005, "#C3CDD0", "#8FA8B6", 0.03, 0.9), *legs]


def shrimp_head():
    """Eyes, a pointed nose and long feelers."""
    neck, way = spine(0), spine(-0.06) - spine(0.0)
    way /= np.linalg.norm(way)
    side = np.cross(way, [0, 0, 1])
    nose = neck + way * 0.085
    skull = sweep(
        [neck - way * 0.006, neck + way * 0.03, nose], [0.042, 0.039, 0.009], "#B4C2C8", 14, smooth=11, finish="gloss"
    )
    skull.colours = mix("#B4C2C8", "#F0A08E", smooth_step(((skull.points - neck) @ way) / 0.08))
    eyes = []
    for up in (1, -1):
        at = neck + way * 0.045 + side * -0.014 + [0, 0, 0.026 * up]
        eyes += [pebble(at, 0.0125, "#3A2420", 1, finish="gloss")]
    feelers = [
        sweep(
            [nose, nose + way * 0.05 + side * 0.03 * k, nose + way * 0.05 + side * 0.08 * k],
            [0.004, 0.0035, 0.0025],
            PINK,
            5,
            smooth=9,
            finish="gloss",
        )
        for k in (1.0, -0.7)
    ]
    return [skull, *eyes, *feelers]


def whole_shrimp(s):
    """Each part has its own shade: the meat comes to light later."""
    for part in (shrimp_meat, shrimp_string, shrimp_shell, shrimp_head):
        s.add(part.__name__, part(), loose=True)


FILES = {"whole_shrimp": whole_shrimp}
