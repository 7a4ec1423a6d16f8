namespace Mirevo.Client.Battle;

public sealed partial class BattleBindPerformerSystem
{
    public enum Type
    {
        /// <summary>Follows the figure.</summary>
        BIND,

        /// <summary>Is put there once.</summary>
        CREATE,
    }

    /// <summary>An effect that waits for its figure, or belongs to it.</summary>
    sealed class BindNode
    {
        /// <summary>0 for those that nobody removes.</summary>
        public ulong index;
        public Entity heroEntity;
        public Type cmdType;
        public AttachTargetType attchType;
        public EffectBindSocket bindType;

        /// <summary>Only once: takes the size of the node it is put on.</summary>
        public bool isAttachScale;

        /// <summary>Done as soon as the effect is there. Others stay until they are removed, and come back with a new figure.</summary>
        public bool isPush;

        /// <summary>Seconds that the effect lives; 0 for as long as it is needed.</summary>
        public float keepTime;

        /// <summary>Key of an effect to take from its pool. Otherwise there is one already.</summary>
        public string? resEffect;
        public Entity targetEntity;

        /// <summary>What it follows: any of <see cref="AttachBonePositionComponent.AttachFlag"/>.</summary>
        public int attachFlag;
        public Vector3 offset;
        public object? userData;
        public OnCreateComplete? loadComplete;
        public bool isOver;
    }
}
