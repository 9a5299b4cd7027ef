"""What soup and chips are baked with: cheese that melts."""
from baked import from_above, melted_cheese
from food import *
from menu import torus
from things.cheese import curl


def ring(radius, thick, colour):
    """A ring of onion, an olive."""
    return torus(radius, thick, colour, 12, 4)


def heap_of_cheese(seed, radius, count=11):
    """Curls as the grater leaves them, thrown onto each other."""
    rng = np.random.default_rng(seed + 5)
    curls = []
    for k in range(count):
        a, far = rng.uniform(0, 6.28), radius * math.sqrt(rng.uniform(0, 1)) * 0.75
        curls += moved(
            curl("#F9B020", "#FFD765", rng.uniform(0.054, 0.076), 0.0068, rng.uniform(-1, 1) * 1.9, 4, 4),
            (far * math.cos(a), far * math.sin(a), 0.004 + 0.026 * (1 - far / radius) * k / count),
            (rng.uniform(-14, 14), rng.uniform(-14, 14), rng.uniform(0, 180)),
        )
    return from_above(curls)


def melted(s, name, radius, at, under, drips=(), high=0.03, colours=("#FFCF45", "#FFE38A")):
    s.add(name, from_above(melted_cheese(radius, high, colours, drips)), at, under=under, loose=True)


def leaves():
    return [
        pebble((x, 0, 0), (size, size * 0.55, size * 0.2), c, 1, turn)
        for x, size, c, turn in ((-0.012, 0.03, "#4FA636", (0, -12, 25)), (0.016, 0.025, "#76C84E", (0, 14, 110)))
    ]


FILES = {}
