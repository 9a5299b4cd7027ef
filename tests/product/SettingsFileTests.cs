using Kelvo.Product;
using Kelvo.Zanbo;

namespace Tests.Product;

public sealed class SettingsFileTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    /// <summary>A phone with a place of its own for the game's files, perhaps a full one.</summary>
    private sealed class Phone : IHost
    {
        public Dictionary<string, byte[]> Files { get; } = [];
        public bool IsFull { get; set; }

        public object? Call(string type, string method, object?[] given)
        {
            switch (method)
            {
                case "checkFileInFilesDir":
                    return Files.ContainsKey((string)given[0]!);
                case "readFromFilesDir":
                    return Files.GetValueOrDefault((string)given[0]!);
                case "writeToFilesDir" when !IsFull:
                    Files[(string)given[0]!] = (byte[])given[1]!;
                    break;
            }
            return null;
        }
    }

    private Playthrough Start(Phone? phone)
    {
        var play = new Playthrough(new GameOptions { Folder = root });
        Host.Registered = phone;
        AppSettings.PersistProvider = new KVProductAppSettingsPersistantProvider();
        return play;
    }

    [Fact]
    public void SettingsMoveToTheNativeProgramAndSurviveABrokenFile()
    {
        var phone = new Phone();
        using (Start(phone: null))
            AppSettings.Current.SetValue("value", 1);
        using (Start(phone))
        {
            Assert.Equal(1, AppSettings.Current.GetInt("value")); // from the game's own file, the last time
            AppSettings.Current.SetValue("value", 2);
            AppSettings.Current.SetValue("value", 3);
        }
        phone.Files[".appsettings"] = phone.Files[".appsettings"][..^40];

        var play = Start(phone);
        Assert.Equal(2, AppSettings.Current.GetInt("value"));
        byte[] backup = phone.Files[".appsettings.bak"];
        AppSettings.Current.SetValue("value", 4);
        Assert.Equal(backup, phone.Files[".appsettings.bak"]); // the broken file doesn't push out the good one
    }

    [Fact]
    public void WhatAFullPhoneDoesNotKeepGoesToTheGamesOwnFile()
    {
        using (Start(new Phone { IsFull = true }))
            AppSettings.Current.SetValue("value", 1);
        using (Start(phone: null))
            Assert.Equal(1, AppSettings.Current.GetInt("value"));
    }
}
