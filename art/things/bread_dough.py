from food import *
from things.bread import loaf

LOW, HIGH = "#D9A86C", "#F6DCB0"


def bread_dough(s):
    """A ball; the shape keys `press_1` to `press_3` are what three strokes make of it: longer and longer, then a roll that lies across."""
    dough = pebble((0, 0, 0), 1.0, "#FFEBC4", 3, finish="soft")
    x, y, z = dough.points.T
    z = np.maximum(z, -0.72) + 0.72  # it lies on its flat side
    bumps = 1 + 0.025 * np.sin(3.1 * x + 1) * np.cos(2.7 * y)

    square = (x**4 + y**4 + 1e-12) ** -0.25 * np.maximum(np.hypot(x, y), 1e-3)  # from round to nearly rectangular

    def shape(wide, deep, high, dent=0.0, way=(1, 0), boxy=0.0):
        along = x * way[0] + y * way[1]
        press = 1 - dent * np.exp(-((along / 0.45) ** 2)) * smooth_step(z - 0.6)
        wider = bumps * (1 + (square - 1) * boxy)
        return np.column_stack([x * wide * wider, y * deep * wider, z * high * press])

    dough.points = shape(0.098, 0.094, 0.068)
    dough.keys = {
        "press_1": shape(0.088, 0.111, 0.058, 0.35, (0, 1)),
        "press_2": shape(0.074, 0.126, 0.052, 0.45, (0, 1)),
        "press_3": shape(0.162, 0.086, 0.054, 0.1, (1, 0), boxy=1),
    }
    dough.colours = mix(LOW, HIGH, smooth_step(z / 1.2))
    s.add("bread_dough", [dough], loose=True)


def rising_loaf():
    """The loaf of the cutting board before it has a colour."""
    (bread,) = loaf()
    bread.colours = mix(LOW, HIGH, smooth_step(bread.points[:, 2] / 0.1))
    return [bread]


FILES = {"bread_dough": bread_dough, "rising_loaf": Whole(rising_loaf)}
