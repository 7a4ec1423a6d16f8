using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Explains a control next to it. Closes on any press.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupTipsExt"), AutoCreateSingleton]
public class UIPopupTipsExt : UIMenu<UIPopupTipsExt>
{
    /// <summary>Longer texts wrap.</summary>
    const float TextWidth = 420;

    /// <summary>Minimum distance to the edge of the screen.</summary>
    const float EdgeDistance = 12;

    public Text TxtTitle, TxtContent;

    /// <summary>Darkens the background.</summary>
    public Node shadeGO;

    /// <summary>One arrow per side, in the order of <see cref="eTipsPos"/>.</summary>
    public Node?[] ArrowObjs = [];

    /// <summary>The part to position.</summary>
    public RectNode TraRoot;

    /// <summary>Distance between control and tip, in world units.</summary>
    public float OffsetDis = 10;

    public string AudioTips = "Sound/UI:ui_open_des";

    int _tmpIdx;
    Vector3 _tmpPos;
    Routine? _placing;

    /// <summary>Shows a tip next to a control. Hides it if the control is null.</summary>
    /// <param name="title">Empty for none.</param>
    /// <param name="offsetX">Shifts the tip, but not its arrow.</param>
    public static void ShowItem(Node? obj, string title, string content, eTipsPos tp = eTipsPos.Auto,
        bool isNeedShade = false, float offsetX = 0)
    {
        if (obj is not RectNode { IsDestroyed: false } target)
            Hide();
        else
            Instance?.Show(target, title, content, tp, isNeedShade, offsetX);
    }

    /// <summary>Shows the name and description of an item.</summary>
    /// <inheritdoc cref="ShowItem(Node?, string, string, eTipsPos, bool, float)"/>
    public static void ShowItem(Node? obj, GoodsData? gd, eTipsPos tp = eTipsPos.Auto, bool isNeedShade = false)
    {
        if (gd is null)
            Hide();
        else
            ShowItem(obj, gd.Name, gd.Des.Replace("\\n", "\n"), tp, isNeedShade);
    }

    /// <inheritdoc cref="ShowItem(Node?, GoodsData?, eTipsPos, bool)"/>
    public static void ShowItem(Node? obj, Award? awd, eTipsPos tp = eTipsPos.Auto) =>
        ShowItem(obj, awd is null ? null : GoodsData.Create(awd.Id, 0), tp);

    public static void Hide() => DestroyInstance();

    protected override void OnInitialize()
    {
        Node.Position = Vector3.Zero;
        TraRoot.SetActive(false);
    }

    protected override void HookUpdate()
    {
        if (PressOutside.Anywhere)
            Close();
    }

    void Show(RectNode target, string title, string content, eTipsPos tp, bool isNeedShade, float offsetX)
    {
        AudioManager.PlayEffect(AudioTips);
        shadeGO.SetActive(isNeedShade);
        var place = TipPlace.Beside(target, tp);
        _tmpIdx = (int)place.Side;
        for (var i = 0; i < ArrowObjs.Length; i++)
            ArrowObjs[i]?.SetActive(i == _tmpIdx);
        TraRoot.Pivot = place.Pivot;
        _tmpPos = new Vector3(place.Point + place.Away * OffsetDis + new Vector2(offsetX, 0), 0);
        TraRoot.Position = _tmpPos;
        TxtTitle.Node.SetActive(!string.IsNullOrEmpty(title));
        TxtTitle.Content = title;
        TxtContent.Content = content;
        if (TxtContent.Get<LayoutElement>() is { } element)
            element.PreferredWidth = Math.Min(TextWidth, TxtContent.PreferredWidth);
        StopRoutine(_placing);
        _placing = StartRoutine(Place(offsetX));
    }

    /// <summary>Positions the tip once the size of its texts is known.</summary>
    IEnumerator Place(float offsetX)
    {
        yield return null;
        TraRoot.Position = _tmpPos;
        var place = TraRoot.LocalPosition with { Z = 0 };
        var isAcross = (eTipsPos)_tmpIdx is eTipsPos.Above or eTipsPos.Below;
        TraRoot.LocalPosition = isAcross ? place with { X = InsideScreen(place.X) } : place;
        if (isAcross && ArrowObjs[_tmpIdx] is { } arrow)
            arrow.Position = new Vector3(_tmpPos.X - offsetX, arrow.Position.Y, 0);
        TraRoot.SetActive(true);
    }

    /// <summary>Keeps long texts on the screen if the control is near an edge.</summary>
    float InsideScreen(float x)
    {
        var (width, screen) = (TraRoot.Rect.Width, ((RectNode)Node).Rect);
        var left = x - TraRoot.Pivot.X * width;
        return width + 2 * EdgeDistance > screen.Width
            ? x : x + Math.Clamp(left, screen.X + EdgeDistance, screen.Right - EdgeDistance - width) - left;
    }
}
