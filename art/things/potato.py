from food import *


def potato():
    body = ball((0, 0, 0.062), (0.115, 0.08, 0.062), "#E2B36A").join(
        ball((0.045, 0.016, 0.066), (0.075, 0.068, 0.06), "#E2B36A"), 0.05
    )
    for x, y, z in (
        (-0.05, -0.062, 0.075),
        (0.03, -0.07, 0.09),
        (0.07, -0.05, 0.05),
        (-0.02, 0.05, 0.115),
        (-0.085, 0.0, 0.1),
    ):
        body = body.paint(ball((x, y, z), 0.011, "#B9824A"), "#B9824A", 0.012)
    return [mould(body, 0.0125, "soft", budget=1100)]


def potato_inside():
    def paint(lay, x, y, r, a):
        lay("#FBE9BC", (0.55 + 0.05 * np.sin(4 * a) - r) * 4)
        lay("#D9A860", (r - 0.93) * 18)

    return picture("potato_inside", 512, layers("#F3D896", paint))


FILES = {"potato": Whole(potato, inside=[potato_inside])}
