namespace Mirevo.Client.Framework;

/// <summary>A tab that opens a side panel.</summary>
public class UIAttachButton : UILink
{
    /// <summary>By how much the place to press is wider than the text.</summary>
    const float Margin = 40;

    static readonly Color chosenText = Color.White, otherText = Utility.RGBAToColor(0xB9B9B9FF);

    /// <summary>Not seen, but still pressed.</summary>
    static readonly Color unseen = Utility.RGBAToColor(0xFFFFFF01);

    /// <summary>Its panel in <see cref="AttachTab"/>.</summary>
    public uint btnTab;

    [NotAuthored] public bool isChoose;

    /// <summary>Told <see cref="btnTab"/>.</summary>
    public Action<uint>? OnClick;

    Image? clickArea;
    TextGraphic? textDes;
    Node? goRedPoint;

    /// <summary>Class of a panel by its number; empty for an unknown one.</summary>
    /// <param name="bShowLog">Logs numbers and classes that are missing.</param>
    public static string GetAttachNameByTab(uint tab, bool bShowLog = false)
    {
        var name = AttachPanels.NameOf(tab);
        if (bShowLog && name == "")
            Log.Info($"Attach Tab : {tab}not support!!!");
        else if (bShowLog && !AttachPanels.Exists(name))
            Log.Info($"there is no  class named: {name}");
        return name;
    }

    public override void Initialize()
    {
        base.Initialize();
        clickArea = Get<Image>("clickArea");
        textDes = Get("textDes")?.Get<TextGraphic>();
        goRedPoint = Get("goRedPoint");
        AddClickEvent("clickArea", OnAttachBtnClick);
    }

    public void InitUI(bool isChoose, bool redPoint = false, Action<uint>? OnClick = null)
    {
        (this.isChoose, this.OnClick) = (isChoose, OnClick);
        UpdateRedPoint(redPoint);
        if (textDes != null)
            textDes.Color = isChoose ? chosenText : otherText;
        if (clickArea == null)
            return;
        clickArea.Color = isChoose ? Color.White : unseen;
        if (textDes == null)
            return;
        Layout.Now(textDes.RectNode); // it may have got its text in this frame
        clickArea.RectNode.SetSize(textDes.RectNode.Size + new Vector2(Margin, 0));
    }

    public void UpdateRedPoint(bool redPoint) => goRedPoint?.SetActive(redPoint);

    void OnAttachBtnClick()
    {
        if (!isChoose)
            OnClick?.Invoke(btnTab);
    }
}
