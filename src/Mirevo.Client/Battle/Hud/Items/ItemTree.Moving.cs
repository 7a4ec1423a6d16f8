/*
 * Animates the change from one tree to another in two halves. Leave puts the old pictures and
 * copies of the lines on the layer and fills the new tree unseen; Arrive, called after layout,
 * moves the old ones so that the pressed item lands on the new middle. Appear then drops the old
 * pictures and reveals the new tree. EndMove can break off at any stage and restores the resting
 * state, which is why Leave starts with it.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// Puts another item into the middle. The old tree moves until the item is there, its others fade, and those of the new tree appear around
/// it.
/// </summary>
sealed partial class ItemTree<T>
{
    const float Pause = .1f;

    readonly float _time = 5 / speed;
    readonly List<T> _leaving = [];
    readonly List<Node> _oldLines = [];
    readonly CanvasGroup _layerGroup = layer.GetOrAdd<CanvasGroup>();
    readonly CanvasGroup _middle = center.GetOrAdd<CanvasGroup>();
    readonly CanvasGroup[] _rows = [upper.Node.GetOrAdd<CanvasGroup>(), lower.Node.GetOrAdd<CanvasGroup>()];
    readonly RectNode[] _lines = [upperLine, lowerLine];

    /// <summary>
    /// Set from Leave until the old tree is dropped. Arrive does nothing while it is null.
    /// </summary>
    T? _pressed;

    /// <summary>Presses don't count meanwhile.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>Begins. The new tree is there, but can't be seen yet.</summary>
    public void Leave(T pressed, uint id)
    {
        EndMove();
        (IsMoving, _pressed) = (true, pressed);
        _leaving.AddRange(_nodes);
        _nodes.Clear();
        // The pressed picture goes beside the layer, not into it, so it isn't carried along or
        // faded with the others.
        foreach (var node in _leaving)
            node.Node.SetParent(node == pressed ? layer.Parent : layer);
        foreach (var line in _lines)
        {
            if (!line.ActiveSelf)
                continue;
            // Fill resizes the real lines for the new tree, so copies stand in for the old ones
            // while they fade.
            var copy = line.Copy(layer);
            copy.Position = line.Position;
            _oldLines.Add(copy);
        }
        Fill(id);
        _middle.Alpha = 0;
        foreach (var row in _rows)
            row.Alpha = 0;
        foreach (var line in _lines)
            line.LocalScale = Vector3.UnitY + Vector3.UnitZ;
    }

    /// <summary>Goes on, once the new items have their places.</summary>
    public void Arrive()
    {
        if (_pressed is not { } pressed || _nodes is not [var middle, ..])
            return;
        var way = middle.Node.Position - pressed.Node.Position;
        // The scale at which the pressed item is as wide as the middle: widths of 120 and 80 at
        // scale 1 give 1.5.
        var size = middle.RectNode.Size.X / pressed.RectNode.Size.X * pressed.Node.LocalScale.X;
        Tween.Move(layer, layer.Position + way, _time).SetDelay(Pause);
        Tween.Scale(pressed.Node, size, _time).SetDelay(Pause);
        Tween.Move(pressed.Node, middle.Node.Position, _time).SetDelay(Pause);
        // At speed 25, _time is 0.2 seconds: the moves run from 0.1 to 0.3, this fade from 0.3 to
        // 0.5, and what Appear starts ends at 0.7.
        Tween.Fade(_layerGroup, 0, _time).SetDelay(Pause + _time).OnComplete(Appear);
    }

    void Appear()
    {
        DropLeaving();
        _middle.Alpha = 1;
        foreach (var line in _lines)
            Tween.Scale(line, 1, _time);
        foreach (var row in _rows)
            Tween.Fade(row, 1, _time).OnComplete(() => IsMoving = false);
    }

    void EndMove()
    {
        (IsMoving, _middle.Alpha) = (false, 1);
        Tween.KillAll(layer);
        Tween.KillAll(_layerGroup);
        DropLeaving();
        foreach (var line in _lines)
        {
            Tween.KillAll(line);
            line.LocalScale = Vector3.One;
        }
        foreach (var row in _rows)
        {
            Tween.KillAll(row);
            row.Alpha = 1;
        }
    }

    void DropLeaving()
    {
        // The pressed item's tweens belong to its own node, so stopping those of the layer doesn't
        // reach them. They must end before the picture is handed to drop.
        if (_pressed is { } pressed)
            Tween.KillAll(pressed.Node);
        _pressed = null;
        _leaving.ForEach(drop);
        _leaving.Clear();
        _oldLines.ForEach(static line => line.Destroy());
        _oldLines.Clear();
        (layer.LocalPosition, _layerGroup.Alpha) = (Vector3.Zero, 1);
    }
}
