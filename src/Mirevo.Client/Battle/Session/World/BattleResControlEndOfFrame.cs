namespace Mirevo.Client.Battle;

/// <summary>Applies what the group has asked for.</summary>
[BattleSystem, NoAutoCreate, RunIn(typeof(BattleResControlGroup))]
public sealed class BattleResControlEndOfFrame : EndFrameEntityCommandSystemBase
{
    /// <summary>Null before the first match.</summary>
    public static BattleResControlEndOfFrame? s_instance { get; private set; }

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
