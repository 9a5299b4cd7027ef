using Kitchen.Foundation.Input;

namespace Kitchen.Stages.Pot;

/// <summary>Tells whoever listens that something is dragged out of the pot. In the game the pot's food leaves by itself.</summary>
public sealed class PotDragResultUIController : SlideInputReceiver;
