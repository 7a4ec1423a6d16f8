/*
 * Draws one row of a dropdown from its record and reports a click to the record's handler. InitUI
 * may be called again with another record, since the click reads the current one.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A choice of a <see cref="UISelectionDropdown"/>.</summary>
public class UISelectionChild : Component
{
    TextGraphic? textDes;
    Image? picBake, picChoose, picIcon;
    SelectionData? selectionData;
    bool isReady;

    /// <param name="isEnd">True for the last choice, which has no line below it.</param>
    public void InitUI(SelectionData selectionData, int index, bool isEnd)
    {
        FindControls();
        this.selectionData = selectionData;
        if (textDes != null)
            (textDes.Content, textDes.Color) = (selectionData.comment, selectionData.color);
        picIcon.SetSpriteDynamic(selectionData.iconName, isAutoSetNativeSize: true);
        picBake?.Node.SetActive(!isEnd);
        picChoose?.Node.SetActive(selectionData.isChoose);
        picChoose.SetSpriteDynamic(selectionData.chooseIcon);
    }

    protected override void HookWake() => FindControls();

    void FindControls()
    {
        // Both InitUI and the wake hook come here, in either order. The flag is set only once the
        // link is found, so an early call can be repeated, and the click event is registered just
        // once.
        if (isReady || Get<UILink>() is not { } link)
            return;
        isReady = true;
        textDes = link.Get("Text")?.Get<TextGraphic>();
        (picBake, picChoose, picIcon) = (link.Get<Image>("picBake"), link.Get<Image>("picChoose"), link.Get<Image>("picIcon"));
        link.SetClickEvent(OnClick);
    }

    void OnClick()
    {
        // A click on the row that is already chosen does nothing.
        if (selectionData is { isChoose: false } data)
            data.dropdownClick?.Invoke(data.tab);
    }
}
