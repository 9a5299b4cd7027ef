namespace Kitchen.Stages.Boiling;

/// <summary>Food that moves in its own way when it is boiled.</summary>
public interface IBoilingDetailedIngredient
{
    void OnPlace(BoilingStageController controller);
    void OnStir();

    /// <summary>It comes out of the water.</summary>
    void OnDry();
}
