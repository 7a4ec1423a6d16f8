namespace Mirevo.Client.Framework;

/// <summary>Who gets a press that several could have. Whoever is registered with <see cref="None"/> gets none.</summary>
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
