namespace Mirevo.Client.Economy;

/// <summary>A figure that reacts to presses.</summary>
public class CRoleObjectIDrop : CBaseObject
{
    /// <summary>Milliseconds between two reactions.</summary>
    protected const float waitTime = 10000;

    /// <summary>Animations of this model.</summary>
    protected readonly List<string> animNames = [];

    protected CRoleObjectIDrop() { }

    public CRoleObjectIDrop(string path, Node parent) : base(true, path, parent) => SetLayer(SceneLayer);

    /// <summary>Figures with the same key share the cool-down for voice lines.</summary>
    protected virtual string VoiceKey => RolePath + "Audio";

    /// <summary>Figures with the same key share the cool-down for animations.</summary>
    protected virtual string AnimatorKey => RolePath + "Animato" + InstanceID;

    /// <param name="vector3">Rotation of the drag in degrees.</param>
    public virtual void OnDrag(Vector3 vector3) { }

    public virtual void OnClick() => PlayVoiceAudio();

    /// <summary>Called at the end of a long press.</summary>
    public virtual void OnDragClick() { }

    /// <param name="animatorName">Empty for any suitable animation.</param>
    /// <param name="crossTime">Seconds.</param>
    public virtual void PlayModelAnimator(string animatorName, float crossTime) { }

    public virtual void PlayVoiceAudio()
    {
        if (UIPopupPlayVideo.HasInstance)
            return;
        Speak();
    }

    protected void FindMovements()
    {
        animNames.Clear();
        foreach (var name in GlobalConfig.Instance.ModelObjectAin)
            if (RoleAnimator?.HasState(name) == true)
                animNames.Add(name);
    }

    protected string AnyMovement() => animNames.Count == 0 ? "" : animNames[Rand.Shared.Range(0, animNames.Count)];

    /// <param name="animatorName">Empty for any.</param>
    protected void MoveNow(string animatorName, float crossTime)
    {
        if (RoleAnimator != null && Util.OperateCD.IsOperate(AnimatorKey, waitTime))
            Show(animatorName == "" ? AnyMovement() : animatorName, crossTime);
    }

    protected void Show(string animatorName, float crossTime)
    {
        if (animatorName != "" && RoleAnimator?.HasState(animatorName) == true)
            AnimatorUtil.FXCrossFade(RoleAnimator, animatorName, crossTime);
    }

    protected void Speak()
    {
        if (!Util.OperateCD.IsOperate(VoiceKey, waitTime) || roleEntityPerformer?.Config is not { } config)
            return;
        if (config.GetRandomShowUpAudio(Rand.Shared.Range(0, int.MaxValue)) is not { Length: > 0 } line)
            return;
        StopAudioHandle();
        audioHandle = AudioManager.Instance.PlaySound(SkinUtility.GetSkinnedResPath(line, 0), AudioGroupType.RoleVoice);
    }
}
