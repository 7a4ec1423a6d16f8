namespace Mirevo.Client.UI;

/// <summary>Decides who gets a press. Targets registered with <see cref="None"/> never get one.</summary>
public enum PriorityType
{
    None,
    SceneObj,
    SceneTrigger,
    SceneTop,
    UIBase = 9,
    UI,
    UITigger,
}
