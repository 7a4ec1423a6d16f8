namespace Mirevo.Client.Render;

/// <summary>The players a board is created for.</summary>
public class SceneCreateData
{
    public enum EState { Single = 0, Team = 1 }

    public EState State;
}
