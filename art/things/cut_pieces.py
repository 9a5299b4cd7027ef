"""What the cutting board makes of food, for the stages after it: the same pieces, one node each."""
import importlib

from food import *


def pieces(script, food, name, cuts, size=1.0, tidy=None, small=1):
    """`cuts`: planes (point, normal) through the food as it lies, one after the other through all of it. `tidy` keeps only
    some of the pieces, by number. The picture for cuts along the food is taken where its script has one."""

    def make(s):
        module = importlib.import_module("things." + script)
        whole = (module.FILES | getattr(module, "CUT", {}))[food]
        pictures = [paint() for paint in whole.inside]
        parts = [build(food, whole.parts[0]())]
        for point, normal in cuts:
            halves = []
            for part in parts:
                for side in (1, -1):
                    half = part.copy()
                    half.data = part.data.copy()
                    bpy.context.scene.collection.objects.link(half)
                    cut(half, point, normal, pictures[-1 if abs(normal[1]) > 0.5 else 0], side)
                    if len(half.data.vertices) > 3:
                        halves.append(half)
                    else:
                        bpy.data.objects.remove(half)
                bpy.data.objects.remove(part)
            parts = halves
        parts = [parts[i] for i in tidy] if tidy else parts
        for i, part in enumerate(parts):
            show_inside(part)
            spots = np.array([v.co[:] for v in part.data.vertices])
            middle = Vector((spots.min(0) + spots.max(0)) / 2)
            for vertex in part.data.vertices:
                vertex.co = (vertex.co - middle) * size
            thin(part, small)
            s.loose.append(s._keep(part, f"{name}_{i}", middle * size, (0, 0, 0), None))

    return make


def show_inside(part):
    """On a cut face the picture alone counts, not the skin's colour."""
    colours = part.data.color_attributes["Col"].data
    for face in part.data.polygons:
        if part.data.materials[face.material_index].name.endswith(("_inside", "_inside_long")):
            for i in face.vertices:
                colours[i].color = (1, 1, 1, 1)


def thin(part, share):
    """Fewer triangles for pieces that are only seen in a heap."""
    if share >= 1:
        return
    bpy.context.view_layer.objects.active = part
    fewer = part.modifiers.new("thin", "DECIMATE")
    fewer.ratio = share
    bpy.ops.object.modifier_apply(modifier="thin")


def across(*places):
    return [((x, 0, 0), (1, 0, 0)) for x in places]


def lengthwise(*places):
    return [((0, y, 0), (0, 1, 0)) for y in places]


def through(*degrees):
    return [((0, 0, 0), (math.cos(math.radians(a)), math.sin(math.radians(a)), 0)) for a in degrees]


FILES = {
    "pepper_squares": pieces("pepper_halves", "green_pepper_half", "pepper_square", lengthwise(0), 0.5),
    "red_pepper_bits": pieces(
        "pepper_halves", "red_pepper_half", "red_pepper_bit", lengthwise(0) + [((0, 0, 0.092), (0, 0, 1))], 0.5
    ),
    "cucumber_sticks": pieces(
        "cucumber", "cucumber", "cucumber_stick", across(0) + lengthwise(-0.015, 0.015), 0.5, small=0.6
    ),
    "carrot_sticks": pieces(
        "carrot", "carrot", "carrot_stick", across(0.16) + lengthwise(-0.014, 0.014), 0.5, [3, 4, 5], 0.6
    ),
    "baguette_slices": pieces("bread", "baguette", "baguette_slice", across(-0.07, 0.07), 0.5, small=0.5),
    "corn_chips": pieces("bread", "flatbread", "corn_chip", through(0, 60, 120), 0.5),
    "cheese_slices": pieces("cheese", "cheese", "cheese_slice", across(-0.035, 0, 0.035), 0.6, [1, 2], 0.6),
    "tomato_slices": pieces(
        "tomato",
        "tomato",
        "tomato_slice",
        [((0, 0, z), (0, 0, 1)) for z in (0.035, 0.065, 0.095, 0.125)],
        0.6,
        [1, 2, 3],
        0.6,
    ),
    "spring_onion_slices": pieces(
        "spring_onion",
        "spring_onion",
        "spring_onion_slice",
        across(-0.15, -0.09, -0.03, 0.03, 0.09, 0.15),
        0.55,
        [1, 2, 3, 4, 5],
        0.5,
    ),
    "mango_pieces": pieces(
        "soft_food",
        "mango",
        "mango_piece",
        across(-0.0615, 0, 0.0615) + lengthwise(-0.027, 0.027),
        Vector((0.65, 0.65, 0.375)),  # the board presses it flat
        small=0.5,
    ),
    "garlic_slices": pieces(
        "soft_food", "garlic", "garlic_slice", across(-0.05, -0.022, 0.006, 0.034, 0.06), 0.6, small=0.5
    ),
    "spring_onion_thirds": pieces(
        "spring_onion", "spring_onion", "spring_onion_third", across(-0.15, -0.05, 0.055, 0.16), 0.5, [1, 2, 3], 0.6
    ),
    "toast_slices": pieces("bread", "loaf", "toast_slice", across(-0.08, -0.045, -0.01), 0.7, [1, 2], 0.6),
}
