namespace Mirevo.Engine;

/// <summary>
/// Changes the mesh of the control on its node each time that is made. Modifiers run in their order on the node, also while
/// switched off: those that should rest then look at <see cref="Component.IsActive"/>.
/// </summary>
public abstract class MeshModifier : Component
{
    /// <summary>
    /// It counts on the mesh as the control makes it, such as four vertices for each letter, and goes before all that don't.
    /// </summary>
    protected internal virtual bool ComesFirst => false;

    /// <summary>The control whose mesh it changes.</summary>
    public Graphic? Graphic => Get<Graphic>();

    public abstract void Modify(VertexList mesh);

    /// <summary>To be called after changing what the mesh depends on.</summary>
    protected void MarkVertices() => Graphic?.MarkVertices();

    protected override void HookEnable() => MarkVertices();

    protected override void HookDisable() => MarkVertices();
}
