"""Where the art ends up: every script writes straight into the game's resources."""
import os
import sys

ART = os.path.dirname(os.path.abspath(__file__))
RESOURCES = os.path.join(os.path.dirname(ART), "resources")
MODELS = os.path.join(RESOURCES, "art")
ICONS = os.path.join(RESOURCES, "icons")
DISHES = os.path.join(os.path.dirname(ART), "game", "foundation", "stage", "DishesType.cs")
PUBLISHING = os.path.join(os.path.dirname(ART), "game", "publishing")
LATIN = os.path.join(RESOURCES, "fonts", "fredoka-latin-600-normal.ttf")
CHINESE = os.path.join(RESOURCES, "fonts", "noto-sans-sc-bold.otf")
TRIALS = os.path.join(os.path.dirname(ART), "out", "art")  # quick looks, never committed


def asked_for(everything):
    """The names behind "--" on the command line, or all."""
    names = sys.argv[sys.argv.index("--") + 1 :] if "--" in sys.argv[:-1] else list(everything)
    if unknown := set(names) - set(everything):
        sys.exit(f"Error: nobody knows {', '.join(sorted(unknown))}. There are: {', '.join(everything)}")
    return names
