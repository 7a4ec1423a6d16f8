namespace Mirevo.Client.Battle;

/// <summary>Leads to a page of the line-ups, and tells whether that is open.</summary>
public class UIChessLineUpBtn : Component
{
    static readonly Color _here = Palette.Of("paper"), _elsewhere = Palette.Of("mist");

    public UIImageSwitch picBack;
    public Text textComment;

    /// <summary>The pages to which it belongs.</summary>
    [NotAuthored] public List<uint> btnTab = [];

    /// <summary>The page that a press opens.</summary>
    [NotAuthored] public uint picBookType;

    Action<uint>? _onBtnClick;
    bool _isOn;

    public void InitUI(bool isOn, Action<uint> onBtnClick)
    {
        (_isOn, _onBtnClick) = (isOn, onBtnClick);
        picBack.SetImage(isOn ? 0 : 1);
        textComment.Color = isOn ? _here : _elsewhere;
    }

    public void SetName(string name) => textComment.Content = name;

    public void OnClick()
    {
        if (!_isOn)
            _onBtnClick?.Invoke(picBookType);
    }
}
