namespace Mirevo.Engine;

/// <summary>
/// Passes pointer events on to listeners. Takes only the kinds it has entries for, so that a row with a click entry leaves the drag to its
/// list.
/// </summary>
public sealed class PointerTrigger : Component, IPointerChooser, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick,
    IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IDrop, IWheel, ISelect, IDeselect
{
    [Authored] List<PointerTriggerEntry> _entries = [];

    public List<PointerTriggerEntry> Entries => _entries;

    /// <summary>The event of a kind, made when there is none yet.</summary>
    public UiEvent<PointerEvent?> On(PointerKind kind)
    {
        if (Find(kind) is { } found)
            return found.Event;
        _entries.Add(new PointerTriggerEntry { Kind = kind });
        return _entries[^1].Event;
    }

    public bool Takes(PointerKind kind) => Find(kind) != null;

    public void OnPointerEnter(PointerEvent pointer) => Tell(PointerKind.Enter, pointer);
    public void OnPointerExit(PointerEvent pointer) => Tell(PointerKind.Exit, pointer);
    public void OnPointerDown(PointerEvent pointer) => Tell(PointerKind.Down, pointer);
    public void OnPointerUp(PointerEvent pointer) => Tell(PointerKind.Up, pointer);
    public void OnPointerClick(PointerEvent pointer) => Tell(PointerKind.Click, pointer);
    public void OnPotentialDrag(PointerEvent pointer) => Tell(PointerKind.PotentialDrag, pointer);
    public void OnBeginDrag(PointerEvent pointer) => Tell(PointerKind.BeginDrag, pointer);
    public void OnDrag(PointerEvent pointer) => Tell(PointerKind.Drag, pointer);
    public void OnEndDrag(PointerEvent pointer) => Tell(PointerKind.EndDrag, pointer);
    public void OnDrop(PointerEvent pointer) => Tell(PointerKind.Drop, pointer);
    public void OnWheel(PointerEvent pointer) => Tell(PointerKind.Wheel, pointer);
    public void OnSelect() => Tell(PointerKind.Select, null);
    public void OnDeselect() => Tell(PointerKind.Deselect, null);

    void Tell(PointerKind kind, PointerEvent? pointer)
    {
        for (var i = 0; i < _entries.Count; i++)
            if (_entries[i].Kind == kind)
                _entries[i].Event.Invoke(pointer);
    }

    PointerTriggerEntry? Find(PointerKind kind)
    {
        for (var i = 0; i < _entries.Count; i++)
            if (_entries[i].Kind == kind)
                return _entries[i];
        return null;
    }
}
