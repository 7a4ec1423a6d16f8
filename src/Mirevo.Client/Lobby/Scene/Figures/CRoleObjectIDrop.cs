namespace Mirevo.Client.Lobby;

/// <summary>A figure that answers when it is touched.</summary>
public class CRoleObjectIDrop : CBaseObject
{
    /// <summary>Milliseconds between two answers.</summary>
    protected const float waitTime = 10000;

    protected CRoleObjectIDrop() { }

    public CRoleObjectIDrop(string path, Node parent) : base(true, path, parent) => SetLayer(SceneLayer);

    /// <summary>Lines of one key keep each other quiet.</summary>
    protected virtual string VoiceKey => RolePath + "Audio";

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
