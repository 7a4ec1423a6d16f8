namespace Mirevo.Client.Lobby;

/// <summary>An entry in the tool bar's menu. The selected one is highlighted and also shows its icon.</summary>
public class UIToolBarMenuItem : Component
{
    /// <summary>Space next to the name.</summary>
    const float AdditionalWidthOnSelected = 104, ItemGap = 40;
    const float LeastWidth = 124, HeightOnSelected = 78, Height = 72;
    const float NameOnSelected = 34, NameBelow = -20;
    const string OperationCD = "UIToolBarMenuItemCD";
    const float ClickInterval = 400;
    const string In = "FadeIn", Out = "FadeOut";

    static readonly Color chosenColor = new(28 / 255f, 29 / 255f, 42 / 255f), plainColor = Color.White;

    DefTweenTrigger tweenTrigger;
    Action<DropContex>? onClick;
    ScrollText txtName;
    RectNode rectTxtName;
    Image imgIcon, imgPlainIcon;
    Node redpoint, imgTweenBg;
    bool isPlayFadeIn, isPlayFadeOut;

    public DropContex? menuItemData { get; private set; }

    /// <summary>Whether it is being animated.</summary>
    public bool isPlay => isPlayFadeIn || isPlayFadeOut;

    UILink Links => field ??= Get<UILink>()!;

    /// <returns>Its width.</returns>
    public float InitUI(DropContex data, Action<DropContex> onClick)
    {
        (menuItemData, this.onClick) = (data, onClick);
        txtName.SetColor(data.isChoose ? chosenColor : plainColor);
        imgIcon.SetSpriteDynamic(data.icon);
        imgPlainIcon.SetSpriteDynamic(data.icon);
        return Refresh();
    }

    /// <inheritdoc cref="InitUI"/>
    public float Refresh()
    {
        if (menuItemData is not { } data)
            return 0;
        redpoint.SetActive(HasNews(data.uiName));
        txtName.SetText(NameOf(data.uiName));
        txtName.Focus(data.isChoose);
        imgPlainIcon.Node.SetActive(!data.isChoose);
        var name = txtName.PreferredWidth;
        var width = data.isChoose ? name + AdditionalWidthOnSelected : Math.Max(name + ItemGap, LeastWidth);
        var size = new Vector2(width, data.isChoose ? HeightOnSelected : Height);
        RectNode.SetSize(size);
        var element = Node.GetOrAdd<LayoutElement>();
        (element.PreferredWidth, element.PreferredHeight) = (size.X, size.Y);
        rectTxtName.AnchoredPosition = data.isChoose ? new Vector2(NameOnSelected, 0) : new Vector2(0, NameBelow);
        return width;
    }

    public void FadeIn()
    {
        if (isPlayFadeIn)
            return;
        Stop(Out, ref isPlayFadeOut, complete: true);
        isPlayFadeIn = true;
        ShowLight(true);
        tweenTrigger.OnTriggerMT(In, EndFadeIn);
    }

    public void FadeOut()
    {
        if (isPlayFadeOut)
            return;
        Stop(In, ref isPlayFadeIn, complete: true);
        isPlayFadeOut = true;
        imgIcon.Node.SetActive(false);
        tweenTrigger.OnTriggerMT(Out, EndFadeOut);
    }

    /// <summary>Stops the animation and shows the normal state.</summary>
    public void ResetTween()
    {
        ShowLight(false);
        Stop(In, ref isPlayFadeIn, complete: false);
        Stop(Out, ref isPlayFadeOut, complete: false);
    }

    protected override void HookWake()
    {
        tweenTrigger = Get<DefTweenTrigger>()!;
        txtName = Links.Get<ScrollText>("ScrollText")!;
        rectTxtName = txtName.RectNode;
        (imgIcon, imgPlainIcon) = (Links.Get<Image>("img_icon")!, Links.Get<Image>("img_icon_plain")!);
        (redpoint, imgTweenBg) = (Links.Get("go_redpoint")!, Links.Get("img_tween_bg")!);
        Links.AddClickEvent("click_stretch", Click);
        ResetTween();
    }

    /// <summary>Finishes an animation that was interrupted when the bar was hidden.</summary>
    protected override void HookEnable()
    {
        if (isPlayFadeIn)
            EndFadeIn();
        if (isPlayFadeOut)
            EndFadeOut();
    }

    static bool HasNews(string page) => page switch
    {
        nameof(UIHallInventory) => BagDataMgr.Instance.GetAllNewGetGoodsCnt() > 0,
        nameof(UIHallActivity) => ActivityManager.Instance.GetActivityRedPoint,
        _ => false,
    };

    static string NameOf(string page) => page switch
    {
        nameof(UIHallMain) => Localization.GetText("CityHallMain"),
        nameof(UIHallInventory) => Localization.GetText("CityBag"),
        nameof(UIHallMall) => Localization.GetText("CityStore"),
        nameof(UIHallActivity) => Localization.GetText("CityActivities"),
        nameof(UIHallSeason) => SeasonName.Now,
        _ => "",
    };

    void Stop(string state, ref bool isPlaying, bool complete)
    {
        if (isPlaying)
            tweenTrigger.Kill(state, complete);
        isPlaying = false;
    }

    void EndFadeIn()
    {
        isPlayFadeIn = false;
        imgIcon.Node.SetActive(true);
    }

    void EndFadeOut()
    {
        isPlayFadeOut = false;
        ShowLight(false);
    }

    void ShowLight(bool show)
    {
        imgIcon.Node.SetActive(show);
        imgTweenBg.SetActive(show);
    }

    void Click()
    {
        if (onClick != null && menuItemData is { isChoose: false } data && !isPlay && Util.OperateCD.IsOperate(OperationCD, ClickInterval))
            onClick(data);
    }
}
