namespace Mirevo.Client.Render;

/// <summary>A figure at one star level.</summary>
[Authored]
public class ActorLvlConfig
{
    public static readonly ActorLvlConfig Default = new();

    public float SceneScale = 1;
}
