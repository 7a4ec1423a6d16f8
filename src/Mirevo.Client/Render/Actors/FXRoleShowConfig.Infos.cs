namespace Mirevo.Client.Render;

public partial class FXRoleShowConfig
{
    /// <summary>How an avatar strikes another one. All times are in seconds.</summary>
    [Authored]
    public class PlayerAttackInfo
    {
        public string ShowAnim = "attack01", HitAnim = "suffer";

        /// <summary>From the beginning of the movement until something is thrown.</summary>
        public float TriggerTime;

        /// <summary>Where the effect of the throw begins, and whether it stays there.</summary>
        public string SFNodeName = "";
        public bool IsBindSF;

        /// <summary>From where and to where it is thrown.</summary>
        public string AttachSrcPos = "", AttachTargetPos = "";

        /// <summary>For what has no speed of its own.</summary>
        public float FlyMoveTime = .9f;
    }

    /// <summary>What is shown and hidden with a movement. All times are in seconds.</summary>
    [Authored]
    public class PlayerAnimInfo
    {
        public string AnimName = "", NodeName = "";

        /// <summary>Moves with its node; otherwise it stays where the figure stands.</summary>
        public bool IsBind = true;

        public string EffectPath = "";
        public float DelayeTime, Duartion = 3;
        public string DisableNodeName = "";
        public float DisableNodeTime, DisableNodeDuartion;
    }

    /// <summary>An effect that is always there.</summary>
    [Authored]
    public class PlayerShowInfo
    {
        public string NodeName = "", EffectPath = "";
    }
}
