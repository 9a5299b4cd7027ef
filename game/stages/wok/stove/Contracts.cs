namespace Kitchen.Stages.Wok;

/// <summary>A step of a dish at the wok. It calls `OnComplete` once, when the child has done what it asks for.</summary>
public interface IstirFryInterface
{
    void StartSteps(Action OnComplete);
}

/// <summary>A step whose things belong to the pan and go where it goes.</summary>
public interface IParentToPan;

/// <summary>Food on a dish that the child drags into the pan. It tells when it is in.</summary>
public interface IStirFryDragFood
{
    event EventHandler? OnComplete;
}

/// <summary>Food that answers when the pan is tossed.</summary>
public interface IIngredientRollable
{
    void Roll();
}

/// <summary>Food that stays where it is put. From `StartCooking` on it answers the child.</summary>
public interface IStirfryUnmovableIngredient
{
    void StartCooking();
}

/// <summary>Food that takes in other food while it is rubbed: `Progress` goes from 0 to 1.</summary>
public interface IIngredientMerger
{
    float Progress { get; }
    void StartMerge();
}
