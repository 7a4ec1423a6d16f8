namespace Mirevo.Client.UI;

/// <summary>The bar under the selected button.</summary>
[Authored]
public class MovePatten
{
    [Optional] public RectNode? slider;

    public float moveDuration = .3f;
}
