namespace Mirevo.Client.Lobby;

/// <summary>A figure that answers when it is touched.</summary>
public class CRoleObjectIDrop : CBaseObject
{
    /// <summary>Milliseconds between two answers.</summary>
    protected const float waitTime = 10000;

    /// <summary>Movements that this model can show.</summary>
    protected readonly List<string> animNames = [];

    protected CRoleObjectIDrop() { }

    public CRoleObjectIDrop(string path, Node parent) : base(true, path, parent) => SetLayer(SceneLayer);

    /// <summary>Lines of one key keep each other quiet.</summary>
    protected virtual string VoiceKey => RolePath + "Audio";

    /// <summary>Movements of one key keep each other still.</summary>
    protected virtual string AnimatorKey => RolePath + "Animato" + InstanceID;

    /// <param name="vector3">Angles by which the finger wants to turn it.</param>
    public virtual void OnDrag(Vector3 vector3) { }

    public virtual void OnClick() => PlayVoiceAudio();

    /// <summary>A long press has ended on it.</summary>
    public virtual void OnDragClick() { }

    /// <param name="animatorName">Empty for any that fits.</param>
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
