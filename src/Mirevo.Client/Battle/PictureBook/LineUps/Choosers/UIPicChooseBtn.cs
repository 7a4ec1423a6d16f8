namespace Mirevo.Client.Battle;

/// <summary>A mode in the <see cref="UIPicChoosePanel"/>.</summary>
public class UIPicChooseBtn : Component
{
    static readonly Color _other = Palette.Of("mist");

    public Node picChoose;

    /// <summary>Separates it from the next one in its row.</summary>
    public Node ImgLine;
    public Text textDes;

    Action<PVPMODE>? _actionClick;
    PVPMODE _type;

    public static string NameOf(PVPMODE mode) => Localization.GetText($"Mode_Type_{(int)mode}");

    /// <param name="isEnd">The last one of its row.</param>
    public void InitUI(PVPMODE type, bool isChoose, Action<PVPMODE> ActionClick, bool isEnd)
    {
        (_type, _actionClick) = (type, ActionClick);
        (textDes.Content, textDes.Color) = (NameOf(type), isChoose ? Color.White : _other);
        picChoose.SetActive(isChoose);
        ImgLine.SetActive(!isEnd);
    }

    public void OnClick() => _actionClick?.Invoke(_type);
}
