namespace Mirevo.Engine;

/// <summary>One kind of pointer event and who listens to it.</summary>
[Authored]
public sealed class PointerTriggerEntry
{
    public PointerKind Kind;
    public UiEvent<PointerEvent?> Event = new();
}
