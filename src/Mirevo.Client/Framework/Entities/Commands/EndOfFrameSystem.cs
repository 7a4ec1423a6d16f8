namespace Mirevo.Client.Framework;

/// <summary>The barrier of the default world. It runs last in each frame, after all others have requested their changes.</summary>
[RunIn(typeof(PresentationGroup))]
public sealed class EndOfFrameSystem : EndFrameEntityCommandSystemBase
{
    /// <summary>Null before the default world starts and after it ends.</summary>
    public static EndOfFrameSystem? s_instance { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        s_instance = this;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        s_instance = null;
    }
}
