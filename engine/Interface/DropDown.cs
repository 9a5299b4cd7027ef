/*
 * Lets the player pick one of `Choices` from a list that exists only while it is open. A click
 * builds the list below the element, with a button for each choice, and another click on it closes
 * the list unchanged. Picking a row closes the list and goes through `Choose`, which code may also
 * call directly.
 */
namespace Engine;

/// <summary>One of several choices. A tap drops the others down below it.</summary>
public sealed class DropDown : Component, IClicked
{
    private const float Row = 56;

    private SceneObject? list;

    public List<string> Choices { get; set; } = [];
    public int Chosen { get; set; }
    public Label? Shown { get; set; } // says which it is
    public event Action<int>? Changed;

    /// <summary>
    /// `choice` must be an index into `Choices`. The label and `Chosen` are up to date before
    /// listeners are told; setting `Chosen` alone does neither.
    /// </summary>
    public void Choose(int choice)
    {
        Chosen = choice;
        if (Shown.Alive() is { } label)
            label.Text = Choices[choice];
        Changed.Tell(choice);
    }

    void IClicked.Clicked(Touch touch)
    {
        if (list.Alive() is { } open)
        {
            open.Destroy();
            list = null;
            return;
        }
        Object.Index = int.MaxValue; // over its neighbours
        // Needs an element on the same object, for the list takes its width.
        float width = Object.Get<Element>()!.Area.Size.X;
        list = SceneObject.Create("choices", Object);
        list.Add(
                new Panel
                {
                    Pivot = new(0.5f, 1),
                    Size = new(width, Row * Choices.Count),
                    Radius = Row / 2,
                }
            )
            .PutAt(Align.Bottom, new(0, -12));
        for (int i = 0; i < Choices.Count; i++)
        {
            // A copy for each row: the lambdas would share `i`, which equals `Choices.Count` once
            // the loop is over.
            int choice = i;
            var row = SceneObject.Create(Choices[i], list);
            row.Add(
                    new Label
                    {
                        Text = Choices[i],
                        TextSize = Row / 2,
                        Size = new(width, Row),
                    }
                )
                .PutAt(Align.Top, new(0, -Row * (i + 0.5f)));
            row.Add(new Button()).Clicked += () =>
            {
                // Closed before the choice is told, so listeners find no open list.
                list.Alive()?.Destroy();
                list = null;
                Choose(choice);
            };
        }
    }
}
