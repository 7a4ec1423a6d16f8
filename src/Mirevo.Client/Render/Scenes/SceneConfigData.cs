namespace Mirevo.Client.Render;

/// <summary>Measures by which boards are laid out.</summary>
[Authored]
public class SceneConfigData
{
    public Vector3 SingeInitOffsetPos = new(0, 0, .55f);

    /// <summary>Players of a team.</summary>
    public int MaxScenePos = 4;

    public Vector3 TeamInitOffsetPos = new(-9.62f, 0, .55f);

    /// <summary>The second board lies three of these beside the first.</summary>
    public float PlaneSpace = 10.08f;

    public Vector3 PlaneScale = new(15.23f, -14.616f, 1.464904f);
    public Vector3 SceneSinglePlaneOffset = new(0, 0, -.07f);
    public Vector3 ScenePlaneOffset = new(15.03f, 0, -.07f);
    public Vector3 EffectOffsetPos;
    public Vector3 DecorateOffsetPos = new(9.56f, .01f, -.07f);
}
