namespace Mirevo.Client.Battle;

/// <summary>Shows an item, or an empty place for one.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIEquipElement")]
public partial class UIEquipElement : UILink
{
    /// <summary>Outside of grids.</summary>
    public const float Size = 78;

    const float Missing = .45f;

    [Optional] public Button? Button_Action;
    [Optional] public UIImageSwitch? ImageSwitch_Rank;
    [Optional] public Image? Image_Icon;
    [Optional] public Text? Text_Count;

    /// <summary>Name and description below the item. Hidden unless asked for.</summary>
    [Optional] public Node? DescribePoint;
    [Optional] public Text? Text_Name, Text_Des;

    /// <summary>A wedge and the seconds until it works again.</summary>
    [Optional] public Image? Image_Cooling;
    [Optional] public Text? Text_Cooling;

    Action<UIEquipElement>? _callbackEvent;

    public EquipSource EquipSrc { get; private set; }

    /// <summary>Pale for a part that the player still needs.</summary>
    public bool IsMissing { set => Image_Icon!.Color = Color.White.WithAlpha(value ? Missing : 1); }

    public void FreshView(EquipSource source)
    {
        EquipSrc = source;
        Node.SetActive(true);
        Image_Icon?.Node.SetActive(source.IsValid);
        ImageSwitch_Rank?.SetImage(source.IsValid ? Math.Max(1, source.Res.SheetData.quality) : 0);
        if (source.IsValid)
        {
            CheckEquipTipState();
            Image_Icon?.SetSpriteDynamic(UIBattleHelper.GetEquipIcon((int)source.Id));
            ShowDescription();
        }
        if (Text_Count != null)
            Text_Count.Content = source.isConsumable ? Utility.ToCachedString(UIBattleHelper.CalcEquipCount(source.Id)) : "";
    }

    public void ClearView()
    {
        FreshView(default);
        ClearMarks();
        SetCooling(0, 0);
        SetSimpleDescribeActive(false);
        _callbackEvent = null;
    }

    public void CloseView()
    {
        ClearView();
        Node.SetActive(false);
    }

    public void ResetSize(float width, float height)
    {
        RectNode.SizeDelta = new(width, height);
        if (Get<LayoutElement>() is { } wish)
            (wish.MinWidth, wish.MinHeight) = (width, height);
    }

    /// <summary>Whether pointers find it.</summary>
    public void SetTriggerActive(bool active)
    {
        if (Get<Graphic>() is { } ground)
            ground.HitTarget = active;
    }

    public void SetSimpleDescribeActive(bool active)
    {
        DescribePoint?.SetActive(active);
        ShowDescription();
    }

    /// <param name="callback">Told of clicks, until the element is cleared.</param>
    public void RegisterActiveEvent(Action<UIEquipElement> callback) => _callbackEvent += callback;

    public void UnRegisterActiveEvent(Action<UIEquipElement> callback) => _callbackEvent -= callback;

    /// <param name="left">Seconds until the item works again.</param>
    public void SetCooling(float left, float all)
    {
        if (Image_Cooling == null || Text_Cooling == null)
            return;
        var isCooling = left > 0 && all > 0;
        Image_Cooling.Node.SetActive(isCooling);
        Text_Cooling.Node.SetActive(isCooling);
        if (!isCooling)
            return;
        Image_Cooling.EaseWedge(left / all);
        Text_Cooling.Content = Utility.ToCachedString((int)MathF.Ceiling(left));
    }

    protected override void HookStart() => Button_Action?.OnClick.Add(() => _callbackEvent?.Invoke(this));

    /// <summary>Hidden texts aren't written.</summary>
    void ShowDescription()
    {
        if (!EquipSrc.IsValid || DescribePoint is not { ActiveSelf: true } || Text_Name == null || Text_Des == null)
            return;
        (Text_Name.Content, Text_Des.Content) = (EquipSrc.Res.LocalizationName, EquipSrc.Res.LocalizationDes);
    }
}
