namespace Mirevo.Client.UI;

/// <summary>A tab that opens a side panel.</summary>
public class UIAttachButton : UILink
{
    /// <summary>How much wider the clickable area is than the text.</summary>
    const float Margin = 40;

    static readonly Color _chosenText = Color.White, _otherText = Utility.RGBAToColor(0xB9B9B9FF);

    /// <summary>Invisible, but still clickable.</summary>
    static readonly Color _unseen = Utility.RGBAToColor(0xFFFFFF01);

    /// <summary>The panel's number in <see cref="AttachTab"/>.</summary>
    public uint btnTab;

    [NotAuthored] public bool isChoose;

    /// <summary>Receives <see cref="btnTab"/>.</summary>
    public Action<uint>? OnClick;

    [Authored] Image _clickArea;
    [Authored] TextGraphic _textDes;
    [Authored] Node _goRedPoint;

    /// <summary>Returns a panel's class name by its number, or an empty string.</summary>
    /// <param name="bShowLog">Logs unknown numbers and missing classes.</param>
    public static string GetAttachNameByTab(uint tab, bool bShowLog = false)
    {
        var name = AttachPanels.NameOf(tab);
        if (bShowLog && name == "")
            Log.Info($"Attach Tab : {tab}not support!!!");
        else if (bShowLog && !AttachPanels.Exists(name))
            Log.Info($"there is no  class named: {name}");
        return name;
    }

    public void InitUI(bool isChoose, bool redPoint = false, Action<uint>? OnClick = null)
    {
        (this.isChoose, this.OnClick) = (isChoose, OnClick);
        UpdateRedPoint(redPoint);
        _textDes.Color = isChoose ? _chosenText : _otherText;
        _clickArea.Color = isChoose ? Color.White : _unseen;
        Layout.Now(_textDes.RectNode); // the text may have changed in this frame
        _clickArea.RectNode.SetSize(_textDes.RectNode.Size + new Vector2(Margin, 0));
    }

    public void UpdateRedPoint(bool redPoint) => _goRedPoint.SetActive(redPoint);

    void OnAttachBtnClick()
    {
        if (!isChoose)
            OnClick?.Invoke(btnTab);
    }
}
