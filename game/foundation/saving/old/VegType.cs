namespace Kitchen.Foundation.Saving;

/// <summary>The menu's groups, by the names under which <see cref="GPlateDataSave"/> saves them. The game's own are in `MenuType`.</summary>
public enum VegType
{
    tianpin, // sweet
    zhongguocai, // Chinese
    waiguocai, // foreign
}
