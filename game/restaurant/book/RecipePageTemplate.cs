namespace Kitchen;

/// <summary>A page of the recipe book, with the camera that draws it.</summary>
public static class RecipePageTemplate
{
    private const float Column = 99, Row = 134, Icon = 44;

    private static readonly Vector2 size = new(422, 575); // as it is seen on the screen; its picture is square
    private static readonly Colour paper = Colour.Hex(0xFBF3E8);

    public static SceneObject Create()
    {
        var page = new SceneObject("page");
        var eye = page.Add(new SceneObject("camera") { At = new(0, 0, -1) }).Add(new Camera { HalfHeight = 1, Far = 2, Background = paper });
        var sheet = page.Add(new SceneObject("sheet") { Scale = new(2 / size.X, 2 / size.Y, 1) });
        sheet.Add(new Canvas { Kind = CanvasKind.World, Units = size, View = eye });

        var content = sheet.Add(new SceneObject("content"));
        for (int i = 0; i < RecipePage.Places; i++) content.Add(new SceneObject($"item{i}") { At = new((i % 2 * 2 - 1) * Column, (1 - i / 2 * 2) * Row - 6, 0) });
        var icon = content.Add(new SceneObject("category")).Add(new Picture { Size = new(Icon), Place = new(0, size.Y / 2 - 24) });

        page.Add(new RecipePage
        {
            itemTemplate = RecipeItemTemplate.Create,
            parentContainer = content,
            cam = eye,
            category = icon.Object.Add(new RecipeCategoryIcon { iconImage = icon, icons = [Assets.Image("icons/stages/wok"), Assets.Image("icons/stages/serve"), Assets.Image("icons/stages/cookies")] }),
        });
        return page;
    }
}
