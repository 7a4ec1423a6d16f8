namespace Mirevo.Client.Battle;

/// <summary>Shows an item, or an empty place for one.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIEquipElement")]
public class UIEquipElement : UILink
{
    const float Missing = .45f;

    [Optional] public UIImageSwitch? ImageSwitch_Rank;
    [Optional] public Image? Image_Icon;
    [Optional] public Text? Text_Count;

    /// <summary>The player has chosen it.</summary>
    [Optional] public Node? Image_SelectOutLine;

    /// <summary>It can be made now.</summary>
    [Optional] public Node? Image_CanComposeOutLine;

    /// <summary>Something can be made with it now.</summary>
    [Optional] public Node? Image_Outline;

    /// <summary>The player has it.</summary>
    [Optional] public Node? Image_Have;

    /// <summary>In a recipe: it can be made in the warehouse, or on a piece.</summary>
    [Optional] public Node? Image_Left, Image_Right;

    /// <summary>A wedge and the seconds until it works again.</summary>
    [Optional] public Image? Image_Cooling;
    [Optional] public Text? Text_Cooling;

    bool _isSelect, _isCompose;

    /// <summary>Where the item can be made now.</summary>
    [Flags]
    public enum ComposeType
    {
        None,
        InWaveHouse = 1,

        /// <summary>With what a piece wears.</summary>
        InChessman = 2,
    }

    public EquipSource EquipSrc { get; private set; }

    /// <summary>Takes the place of the rim of what can be made.</summary>
    public bool IsSelect
    {
        get => _isSelect;
        set
        {
            _isSelect = value;
            ShowRims();
        }
    }

    public bool IsCompose
    {
        get => _isCompose;
        set
        {
            _isCompose = value && BattleLogicHelper.MayAct;
            ShowRims();
        }
    }

    public ComposeType CurComposeType
    {
        set
        {
            Image_Left?.SetActive(value.HasFlag(ComposeType.InWaveHouse));
            Image_Right?.SetActive(value.HasFlag(ComposeType.InChessman));
        }
    }

    public bool IsUpgrade { set => Image_Outline?.SetActive(value && BattleLogicHelper.MayAct); }

    public bool IsHave { set => Image_Have?.SetActive(value); }

    /// <summary>Pale for a part that the player still needs.</summary>
    public bool IsMissing { set => Image_Icon!.Color = Color.White.WithAlpha(value ? Missing : 1); }

    public void FreshView(EquipSource source)
    {
        EquipSrc = source;
        Node.SetActive(true);
        Image_Icon?.Node.SetActive(source.IsValid);
        ImageSwitch_Rank?.SetImage(source.IsValid ? Math.Max(0, source.Res.SheetData.quality - 1) + 1 : 0);
        if (source.IsValid)
            Image_Icon?.SetSpriteDynamic(UIBattleHelper.GetEquipIcon((int)source.Id));
        if (Text_Count != null)
            Text_Count.Content = source.isConsumable && source.CurState == EquipSource.State.InWarehouse
                ? Utility.ToCachedString(UIBattleHelper.CalcEquipCount(source.Id)) : "";
    }

    public void ClearView()
    {
        FreshView(default);
        IsSelect = IsCompose = IsUpgrade = IsHave = IsMissing = false;
        CurComposeType = ComposeType.None;
        SetCooling(0, 0);
    }

    public void CloseView()
    {
        ClearView();
        Node.SetActive(false);
    }

    /// <summary>Whether pointers find it.</summary>
    public void SetTriggerActive(bool active)
    {
        if (Get<Graphic>() is { } ground)
            ground.HitTarget = active;
    }

    /// <param name="left">Seconds until the item works again.</param>
    public void SetCooling(float left, float all)
    {
        if (Image_Cooling == null || Text_Cooling == null)
            return;
        var isCooling = left > 0 && all > 0;
        if (Image_Cooling.Node.ActiveSelf != isCooling)
        {
            Image_Cooling.Node.SetActive(isCooling);
            Text_Cooling.Node.SetActive(isCooling);
        }
        if (!isCooling)
            return;
        Image_Cooling.FillAmount = left / all;
        Text_Cooling.Content = Utility.ToCachedString((int)MathF.Ceiling(left));
    }

    void ShowRims()
    {
        Image_SelectOutLine?.SetActive(_isSelect);
        Image_CanComposeOutLine?.SetActive(_isCompose && !_isSelect);
    }
}
