namespace Mirevo.Client.Render;

/// <summary>For whom a board is laid out.</summary>
public class SceneCreateData
{
    public enum EState { Single = 0, Team = 1 }

    public EState State;
}
