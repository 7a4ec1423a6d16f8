using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>An avatar with its outfit.</summary>
public class CRoleObjectEquip : CRoleObjectIDrop
{
    const string Rest = "idle";
    const int MostPicks = 6;
    protected const string bornAnimName = "born";
    protected const float TapFade = .05f;

    Routine? _routine;
    bool _bInitPlayAni = true;

    /// <param name="decorates">Keys of clothes, weapon and mount.</param>
    /// <param name="bPlayAudio">Plays a voice line when it appears.</param>
    /// <param name="bInitPlayAni">Plays an animation when it appears.</param>
    public CRoleObjectEquip(string rolePath, Node parent, List<string> decorates, bool bHighQua, bool bPlayAudio, bool bInitPlayAni)
    {
        OnAllModelsLoadDone(true, rolePath, parent, decorates, bHighQua, bInitPlayAni);
        if (bPlayAudio)
            PlayVoiceAudio();
    }

    protected override string VoiceKey => RolePath + "Audio" + InstanceID;

    public virtual void OnAllModelsLoadDone(bool joinDic, string rolePath, Node parent, List<string> decorates,
        bool bHighQua, bool bInitPlayAni)
    {
        if (string.IsNullOrEmpty(rolePath) || rolePath == RolePath)
            return;
        _bInitPlayAni = bInitPlayAni;
        if (MainObject != null)
        {
            CBaseObjectDict.Remove(MainObject);
            SceneObjectPoolMgr.Recycle(MainObject);
        }
        MainObject = null;
        if (ChessPlayerDecorateHelper.GetChessPlayerModel(rolePath, decorates, bHighQua) is not { } model)
        {
            TellMissing(rolePath);
            return;
        }
        model.SetLayer(SceneLayer);
        model.SetParent(parent, keepWorld: false);
        model.LocalScale = SceneObjectPoolMgr.GetPool(rolePath).OriginTransform?.LocalScale ?? Vector3.One;
        model.SetActive(true);
        Take(model, rolePath);
        InitializeComponent();
        UpdateActive();
        if (joinDic)
            CBaseObjectDict.Add(model, this);
    }

    /// <summary>Finds the model's available animations.</summary>
    public virtual void UpdateActive()
    {
        FindMovements();
        if (_bInitPlayAni)
            PlayModelAnimator(bornAnimName, 0);
    }

    public override void DestroyComponent() => Scheduler.Instance.StopRoutine(ref _routine);

    public override void OnClick()
    {
        PlayModelAnimator("", TapFade);
        PlayVoiceAudio();
    }

    public override void PlayModelAnimator(string animatorName, float crossTime) =>
        Scheduler.Instance.StartRoutine(PlayAnimator(animatorName, crossTime), ref _routine);

    /// <summary>Waits one frame first, because a new model needs it to get ready.</summary>
    public IEnumerator PlayAnimator(string animatorName, float crossTime)
    {
        yield return null;
        if (RoleAnimator == null || !Util.OperateCD.IsOperate(AnimatorKey, waitTime))
            yield break;
        Show(animatorName == "" ? LivelyMovement() : animatorName, crossTime);
    }

    /// <summary>A random animation other than standing, if the model has any.</summary>
    string LivelyMovement()
    {
        var name = AnyMovement();
        for (var picks = 1; picks < MostPicks && name == Rest && animNames.Count > 1; picks++)
            name = AnyMovement();
        return name;
    }
}
