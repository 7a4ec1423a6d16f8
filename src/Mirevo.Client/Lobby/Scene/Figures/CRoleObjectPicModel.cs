namespace Mirevo.Client.Lobby;

/// <summary>A hero in the picture book. Heroes the player doesn't own are grey.</summary>
public class CRoleObjectPicModel : CRoleObjectIDrop
{
    const string PlateName = "UIHallPicBookHeroPanel_Plate", PlatePrefix = "PicChess_Plate_";
    const string LockedShader = "Character/Character_Lock", EffectMark = "fx_";
    const float LeastHeight = 2.5f, MostHeight = 3.25f;
    const float LowestStep = .06f, LeastTurn = -168;
    const int BestSkin = 6, BestHero = 5;

    ShowHeroCardItemData? _heroCard;

    public CRoleObjectPicModel(ShowHeroCardItemData cardItemData)
        : base(cardItemData.GetModelPath, CityRoleCamera.Instance.GetCameraTransform(PlateName)) =>
        OnAllPicModeLoadDone(cardItemData);

    protected override string VoiceKey => _heroCard?.CurCardRes?.CardResId + "Audio";

    /// <summary>Sets up plate, pose and first animation.</summary>
    public void OnAllPicModeLoadDone(ShowHeroCardItemData cardItemData)
    {
        if (MainObject is not { } model)
            return;
        CityRoleCamera.Instance.SetPlateByNmae(PlateName, PlateFor(cardItemData), WindowLayer, "", 1);
        _heroCard = cardItemData;
        Pose(model);
        OnRenderDataUpdate(renderer);
        UpdateActive();
        model.SetLayer(WindowLayer);
    }

    /// <summary>Does nothing yet: the pose needs the hero's data, which arrives later.</summary>
    public override void OnBonePicLoadDone() { }

    public override void PlayModelAnimator(string animatorName, float crossTime) => MoveNow(animatorName, crossTime);

    public override void PlayVoiceAudio() => Speak();

    public virtual void UpdateActive()
    {
        FindMovements();
        PlayModelAnimator(GlobalConfig.Instance.ChessLod1InitAnim, 0);
    }

    /// <summary>Removes colours and effects from a hero that the player doesn't own.</summary>
    public virtual void OnRenderDataUpdate(Renderer[] rs)
    {
        if (rs.Length == 0 || _heroCard is not { IsUnLock: false })
            return;
        HideEffects(MainObject!);
        var grey = Shader.Find(LockedShader);
        foreach (var part in rs)
        {
            part.Enabled = part is MeshRenderer or SkinRenderer && part.SharedMaterials.Length > 0;
            if (part.Enabled && grey != null)
                part.Material!.Shader = grey;
        }
    }

    protected override float ColliderHeight() => Math.Clamp(HeightOfHud() ?? LeastHeight, LeastHeight, MostHeight);

    static void HideEffects(Node node)
    {
        foreach (var child in node.Children)
        {
            if (child.Name.Contains(EffectMark))
                child.SetActive(false);
            HideEffects(child);
        }
    }

    static string PlateFor(ShowHeroCardItemData card)
    {
        if (!card.ShowTheBase)
            return "";
        return card is { Attach: AttachTab.UIHallPicBookHeroEquipSkin, SkinStage: > 0 }
            ? PlatePrefix + Math.Clamp(card.SkinStage, 1, BestSkin)
            : PlatePrefix + Math.Clamp((card.CurCardRes?.Quality ?? 0) + 1, 1, BestHero);
    }

    void Pose(Node model)
    {
        if (roleEntityPerformer?.Config is not { } config)
            return;
        var lifted = config.OffXYZ with { Y = Math.Max(config.OffXYZ.Y, LowestStep) };
        if (!config.ShowInPicSet)
            model.Angles = new Vector3(0, -180, 0);
        else
        {
            model.LocalScale = config.GetPicShowLvlConfig(roleEntityPerformer.TemplateLvl);
            var hasPanel = UIHallPicBookHeroPanel.HasInstance;
            model.Angles = hasPanel ? config.Vector3Rat : config.Vector3Rat with { Y = Math.Min(config.Vector3Rat.Y, LeastTurn) };
            if (!hasPanel)
            {
                model.LocalPosition += lifted;
                return;
            }
        }
        model.LocalPosition += _heroCard!.ShowTheBase ? lifted : config.OffXYZ;
    }
}
