namespace Mirevo.Client.Framework;

/// <summary>The bar that lies under the chosen one.</summary>
[Authored]
public class MovePatten
{
    [Optional] public RectNode? slider;

    public float moveDuration = .3f;
}
