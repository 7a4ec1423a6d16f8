namespace Mirevo.Client.Battle;

/// <summary>A thing in the scene that can be clicked.</summary>
public class SceneButton : Component
{
    /// <summary>By the names of their nodes. The newest of a name wins.</summary>
    public static readonly Dictionary<string, SceneButton> SceneButtonDict = [];

    public void ActionClick() => OnActionClick();

    protected virtual void OnActionClick() { }

    protected override void HookWake()
    {
        InputListenerManager.RegisterInputEvent(Node, new InputCallback { ClickCallBack = ActionClick }, PriorityType.SceneObj);
        SceneButtonDict[Node.Name] = this;
    }

    protected override void HookDestroy() => SceneButtonDict.Remove(Node.Name);
}
