namespace Mirevo.Client.Battle;

/// <summary>Where the board of one player of a team lies.</summary>
public class TeamSceneData
{
    public int TeamPosId;
    public int LightSetIndex;
    public Vector3 OffsetPos;
    public Vector3 PlaneScale = new(15.23f, -14.616f, 1.464904f);
    public Vector3 ScenePlaneOffset = new(15.21f, 0, -.07f);
    public Vector3 EffectOffsetPos;
    public Vector3 DecorateOffsetPos = new(9.56f, .01f, -.07f);
}
