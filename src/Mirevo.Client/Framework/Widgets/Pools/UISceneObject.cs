namespace Mirevo.Client.Framework;

/// <summary>Makes a copy of a template when it is first seen.</summary>
public class UISceneObject : Component
{
    public Node obj;

    /// <summary>The copy is there.</summary>
    public Action? action;

    protected override void HookWake()
    {
        if (obj == null)
            return;
        obj.Copy(Node);
        action?.Invoke();
    }
}
