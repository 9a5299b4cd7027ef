/*
 * Builds one page as a small stage of its own: a camera, a world canvas that it looks at, and four
 * named anchors for dishes. The canvas is squeezed into the square that the camera sees, and
 * `RecipePage` turns that view into a texture. The anchors stay empty here, until
 * `RecipePage.SetData` creates cards from `RecipeItemTemplate` under them.
 */
namespace Kitchen.Restaurant.Book;

/// <summary>A page of the recipe book, with the camera that draws it.</summary>
public static class RecipePageTemplate
{
    private const float Column = 99;
    private const float Row = 134;
    private const float Bleed = 120;
    private const float Tint = 0.3f;

    private static readonly Vector2 size = new(422, 575); // as it is seen on the screen; its picture is square
    private static readonly Colour paper = Colour.Hex(0xFBF3E8);

    public static SceneObject Create()
    {
        var page = new SceneObject("page");
        var eye = page.Add("camera", new(0, 0, -1))
            .Add(
                new Camera
                {
                    HalfHeight = 1,
                    Far = 2,
                    Background = paper,
                }
            );
        // Both sides shrink to 2 units (422 * 2 / 422), which is what a camera with a half height
        // of 1 sees in a square picture. The page looks right again only when that picture is
        // shown in the proportions of `size`.
        var sheet = page.Add(new SceneObject("sheet") { Scale = new(2 / size.X, 2 / size.Y, 1) });
        sheet.Add(
            new Canvas
            {
                Kind = CanvasKind.World,
                Units = size,
                View = eye,
            }
        );

        var content = sheet.Add("content");
        var tint = content
            .Add("category")
            .Add(
                new Picture
                {
                    Size = size + new Vector2(Bleed),
                    Edge = 60,
                    Colour = Colour.White.WithAlpha(Tint),
                }
            );
        // Places 0 and 1 are the upper row at y 128, 2 and 3 the lower one at -140, with x at -99
        // and 99. `i / 2` is a whole-number division, so the order of the factors matters.
        // `RecipePage` looks the anchors up by these names.
        for (int i = 0; i < RecipePage.Places; i++)
            content.Add($"item{i}", new((i % 2 * 2 - 1) * Column, (1 - i / 2 * 2) * Row - 6, 0));

        page.Add(
            new RecipePage
            {
                itemTemplate = RecipeItemTemplate.Create,
                parentContainer = content,
                cam = eye,
                category = tint.Object.Add(
                    new RecipeCategoryIcon
                    {
                        iconImage = tint,
                        icons =
                        [
                            Assets.Image("icons/ui/card_chinese"),
                            Assets.Image("icons/ui/card_foreign"),
                            Assets.Image("icons/ui/card_sweet"),
                        ],
                    }
                ),
            }
        );
        return page;
    }
}
