from food import *


def mushroom():
    body = ball((0, 0, 0.098), (0.088, 0.088, 0.062), "#E9C59A").within(
        box((0, 0, 0.14), (0.2, 0.2, 0.068), 0.02, "#FFF1DA"), 0.018
    )
    body = body.join(stick((0, 0, 0.026), (0, 0, 0.085), 0.034, 0.029, "#FFF4E2"), 0.014)
    body = body.tint(lambda p, c: mix("#FFF1DC", "#D9A36C", smooth_step((p[:, 2] - 0.078) / 0.03)))
    return [mould(body, 0.0105, "soft", budget=1200)]


def mushroom_inside():
    def paint(lay, x, y, r, a):
        lay("#E3BE94", 1.3 - np.abs(np.hypot(x * 0.9, y + 0.35) - 0.62) * 16 * (1 + 3 * (y < -0.2)))
        lay("#E9C59A", (r - 0.95) * 16)

    return picture("mushroom_inside", 256, layers("#F4E9D8", paint))


FILES = {"mushroom": Whole(mushroom, inside=[mushroom_inside])}
