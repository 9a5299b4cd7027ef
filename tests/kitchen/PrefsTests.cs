/*
 * Checks that PrefsDataManage lists the keys set through it and that DeleteAll removes those, but
 * not a value set directly in Saved.
 */
namespace Tests.Cooking;

public class PrefsTests
{
    [Fact]
    public void WhatWasSavedTogetherIsForgottenTogether()
    {
        using var play = new Playthrough();
        Saved.Set("coins", 7);
        var prefs = PrefsDataManage.Instance;
        prefs.SetKey("a", 1);
        // Set twice, a key is listed once, or DeleteKey would leave an a behind.
        prefs.SetKey("a", 2);
        prefs.SetKey("b", 0.5f);
        prefs.SetKey("c", "egg");
        Assert.Equal(
            (2, 0.5f, "egg", 0),
            (prefs.GetInt("a"), prefs.GetFloat("b"), prefs.GetString("c"), prefs.GetInt("none"))
        );

        prefs.DeleteKey("a");
        Assert.Equal(["b", "c"], prefs.keyList);
        prefs.DeleteAll();
        Assert.False(prefs.isHasKey("b") || prefs.isHasKey("c"));
        Assert.Equal(7, Saved.Whole("coins"));
    }
}
