namespace Mirevo.Client.Lobby;

/// <summary>One of several players to choose from.</summary>
public class UIAccountItemView : UILink
{
    [Authored] Text _txtTitle, _txtID, _txtName, _txtDan, _level;
    [Authored] Image _imageDan;
    [Authored] Node _choose, _panel;
    UIHeadBoxItem? _item;
    int _curType;
    Action<int>? _onBtnClick;

    public override void Initialize()
    {
        _choose.SetActive(false);
        _item = SceneObjectPoolMgr.Alloc<UIHeadBoxItem>();
        _item?.Node.ResetTransfrom(_panel);
        SetClickEvent(OnButtonClick);
    }

    /// <param name="OnBtnClick">Called with the index.</param>
    public void SetInfo(AccountViewInfo? info, Action<int>? OnBtnClick, int index)
    {
        (_curType, _onBtnClick) = (index, OnBtnClick);
        if (info == null)
            return;
        _item?.InitUI(info.headIconId, info.HeadPicFrame, null);
        Show(_txtID, info.UserId);
        Show(_txtName, info.UserName);
        Show(_level, $"{info.Level}");
        if (CupDataMgr.Instance.GetCupDataByScore(info.MMR) is not { } cup)
            return;
        Show(_txtDan, Localization.GetCfgText(cup.Name));
        _imageDan.SetSpriteDynamic(cup.Icon);
    }

    public void SetTitle(string str) => Show(_txtTitle, str);

    public void UpdateChoose(bool bShow) => _choose.SetActive(bShow);

    public void OnButtonClick() => _onBtnClick?.Invoke(_curType);

    static void Show(Text? label, string text)
    {
        if (label != null)
            label.Content = text;
    }
}
