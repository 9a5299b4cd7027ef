from food import *

RIBS, WIDE = 6, 0.056


def rib(i):
    """One rib with its meat; it lies along y, and its bone looks out at both ends."""
    rng = np.random.default_rng(i)
    body = box((0, 0, 0.036), (WIDE / 2, 0.085, 0.034), 0.018, "#E8606A")
    lean = lambda p, c: mix(
        "#E8606A", "#FFC9BE", smooth_step(0.9 * np.sin(p[:, 1] * 60 + i) * np.sin(p[:, 0] * 90) - 0.1)
    )
    meat = mould(body.tint(lean), 0.0125, "gloss", budget=230)
    bones = [
        sweep([(0, 0.07 * s, 0.036), (0, 0.112 * s, 0.037)], [0.0125, 0.0115], "#FFF6E2", 6, finish="gloss")
        for s in (1, -1)
    ]
    knobs = [
        pebble((0.006 * k, 0.117 * s, 0.037), 0.0115, "#FFFBEE", 0, finish="gloss") for s in (1, -1) for k in (1, -1)
    ]
    return [meat, *bones, *knobs]


def ribs(s):
    """A rack in six parts, from the child's left to its right."""
    for i in range(RIBS):
        s.add(f"rib_{i}", rib(i), ((RIBS / 2 - 0.5 - i) * WIDE, 0, 0), loose=True)


FILES = {"ribs": ribs}
