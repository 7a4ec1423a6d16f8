namespace Mirevo.Client.UI;

/// <summary>Resizes the bubble of a message to fit its text.</summary>
public class MessageBubbleSizeUpdater : Component
{
    [Authored] float _paddingTop, _paddingBottom = 20, _paddingLeft = 20, _paddingRight = 20;
    [Authored] RectNode _container;

    /// <summary>Receives the new size of the bubble.</summary>
    public readonly Signal<Vector2> OnSizeChanged = new();

    protected override void HookRectChanged()
    {
        if (_container is null)
            return;
        var size = RectNode.Rect.Size + new Vector2(_paddingLeft + _paddingRight, _paddingTop + _paddingBottom);
        _container.SetSize(size);
        OnSizeChanged.Invoke(size);
    }
}
