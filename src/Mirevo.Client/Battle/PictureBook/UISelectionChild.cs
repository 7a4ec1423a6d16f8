/*
 * Draws one choice of the filter from its SelectionData and passes the value on when pressed. The
 * controls are looked up by name in the node's UILink, on waking or in the first InitUI, whichever
 * comes first.
 */
namespace Mirevo.Client.Battle;

/// <summary>A choice of a <see cref="UISelectionDropdown"/>.</summary>
public class UISelectionChild : Component
{
    TextGraphic? _textDes;
    Image? _picBake, _picChoose, _picIcon;
    SelectionData? _selectionData;
    /// <summary>
    /// Set only once a link is found, so an early failure is tried again, while a success is not
    /// repeated.
    /// </summary>
    bool _isReady;

    /// <param name="isEnd">True for the last choice, which has no line below it.</param>
    public void InitUI(SelectionData selectionData, int index, bool isEnd)
    {
        FindControls();
        _selectionData = selectionData;
        if (_textDes != null)
            (_textDes.Content, _textDes.Color) = (selectionData.comment, selectionData.color);
        _picIcon.SetSpriteDynamic(selectionData.iconName, isAutoSetNativeSize: true);
        _picBake?.Node.SetActive(!isEnd);
        _picChoose?.Node.SetActive(selectionData.isChoose);
        _picChoose.SetSpriteDynamic(selectionData.chooseIcon);
    }

    protected override void HookWake() => FindControls();

    void FindControls()
    {
        if (_isReady || Get<UILink>() is not { } link)
            return;
        _isReady = true;
        _textDes = link.Get("Text")?.Get<TextGraphic>();
        (_picBake, _picChoose, _picIcon) =
            (link.Get("picBake")?.Get<Image>(), link.Get("picChoose")?.Get<Image>(), link.Get("picIcon")?.Get<Image>());
        link.SetClickEvent(OnClick);
    }

    void OnClick()
    {
        // The choice already made ignores presses. The mark does not move here; that takes another
        // InitUI with new data.
        if (_selectionData is { isChoose: false } data)
            data.dropdownClick?.Invoke(data.tab);
    }
}
