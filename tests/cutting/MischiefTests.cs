namespace Tests.Cutting;

public class MischiefTests
{
    /// <summary>Swipes anywhere, taps, a second finger, half a cut, a window that changes: nothing gets stuck, nothing gets lost.</summary>
    [Theory]
    [InlineData(DishesType.chaodan, 1)]
    [InlineData(DishesType.ChaoFan, 2)]
    [InlineData(DishesType.YaoGuoXiaRen, 3)]
    public void WhateverAChildHasDoneItCanGoOn(DishesType dish, int seed)
    {
        using var child = new Child(dish);
        var chance = new Random(seed);
        for (int i = 0; child.Completed == 0; i++)
        {
            Assert.True(i < 600, "It never ends.");
            for (int k = chance.Next(3); k > 0; k--)
                BeNaughty();
            child.DoNext();
        }

        void BeNaughty()
        {
            var finger = child.Play.Press(Anywhere());
            switch (chance.Next(6))
            {
                case 0:
                    finger.MoveTo(Anywhere(), 0.1f).MoveTo(Anywhere(), 0.1f);
                    break;
                case 1:
                    child.Play.Swipe(Anywhere(), Anywhere(), 0.1f); // with another finger
                    break;
                case 2:
                    finger.Rest(0.3f);
                    break;
                case 3:
                    finger.MoveTo(Anywhere(), 0.1f);
                    Window.Size = chance.Next(2) == 0 ? new(1280, 720) : new(1000, 800);
                    finger.MoveTo(Anywhere(), 0.1f);
                    break;
                case 4:
                    child.Play.Game.Hand.LoseFocus();
                    break;
            }
            finger.Release();
            child.Play.Wait(0.4f); // until what has hopped lies still again
        }

        Vector2 Anywhere() => new Vector2(chance.NextSingle(), chance.NextSingle()) * Window.Size;
    }
}
