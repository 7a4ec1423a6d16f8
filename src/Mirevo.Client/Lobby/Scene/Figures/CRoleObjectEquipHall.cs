/*
 * Presents an item at one of the configured lobby places and opens its access popup on a click.
 * UpdateInfo stores the item and its index, while OnBonePicLoadDone scales, turns and places the
 * model. Both call TakePlace, because it does nothing as long as there is no model.
 */
namespace Mirevo.Client.Lobby;

/// <summary>An item presented in the lobby. Pressing it shows where to get it.</summary>
public class CRoleObjectEquipHall(string path, Node parent, List<string> decorates, bool bHighQua, bool bPlayAudio, bool bInitPlayAni)
    : CRoleObjectEquip(path, parent, decorates, bHighQua, bPlayAudio, bInitPlayAni)
{
    const float LeastHeight = 2.5f, MostHeight = 3.25f;

    /// <summary>Limit in degrees, so that it never shows its back.</summary>
    const float LeastTurn = -168;

    GoodsData? _goodsData;
    int _index;

    protected override string VoiceKey => RolePath + "Audio";

    /// <param name="index">Position among the presented items.</param>
    public void UpdateInfo(int index, GoodsData goodsData)
    {
        (_index, _goodsData) = (index, goodsData);
        Name = $"{goodsData.Name}-----{goodsData.ID}";
        TakePlace();
    }

    public override void OnBonePicLoadDone()
    {
        if (MainObject is not { } model)
            return;
        if (roleEntityPerformer?.Config is { } config)
        {
            if (config.ShowInPicSet)
                model.LocalScale = config.GetPicShowLvlConfig(roleEntityPerformer.TemplateLvl);
            // The smaller angle wins: a configured Y of -150 becomes -168, while -175 stays.
            model.Angles = config.ShowInPicSet
                ? config.Vector3Rat with { Y = Math.Min(config.Vector3Rat.Y, LeastTurn) }
                : new Vector3(0, -180, 0);
            model.LocalScale *= CityRoleCamera.Instance.localAccessScale;
            TakePlace();
        }
        model.SetLayer(SceneLayer);
    }

    public override void OnClick()
    {
        // Opens only on the main screen, with no popup showing and no transition running, so a
        // click cannot interrupt a change of screen.
        if (_goodsData != null && HallMainState.IsInstanceActive && !HallMainState.havePopupShow && !UIPopupGoodAccess.HasInstance
            && !HallState.Instance.Fsm.IsTransition)
            UIPopupGoodAccess.OpenUI(_goodsData, false, true, nameof(UIHallMain), 0, null);
    }

    public override void OnDragClick() => PlayVoiceAudio();

    public override void PlayModelAnimator(string animatorName, float crossTime) { }

    protected override float ColliderHeight()
    {
        var scale = MainObject!.LocalScale.Y;
        // Dividing by the scale turns the limits into local units. At scale 2, a height of 4 gives
        // 2, clamped between 1.25 and 1.625, so the scaled collider is 3.25 high.
        return HeightOfHud() is { } height ? Math.Clamp(height / scale, LeastHeight / scale, MostHeight / scale) : LeastHeight;
    }

    void TakePlace()
    {
        // An index past the end shares the last place: with three places, index 5 uses the third.
        if (MainObject != null && GlobalConfig.Instance.modelAccessPos is { Count: > 0 } places)
            MainObject.LocalPosition = places[Math.Clamp(_index, 0, places.Count - 1)];
    }
}
