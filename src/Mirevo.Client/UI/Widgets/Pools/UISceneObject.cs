namespace Mirevo.Client.UI;

/// <summary>Creates a copy of a template when it first becomes visible.</summary>
public class UISceneObject : Component
{
    public Node obj;

    /// <summary>Called when the copy is ready.</summary>
    public Action? action;

    protected override void HookWake()
    {
        if (obj == null)
            return;
        obj.Copy(Node);
        action?.Invoke();
    }
}
