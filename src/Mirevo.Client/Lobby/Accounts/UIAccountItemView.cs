namespace Mirevo.Client.Lobby;

/// <summary>One of several players to choose from.</summary>
public class UIAccountItemView : UILink
{
    Text? _title, _userID, _userName, _userDan, _level;
    Image? _imDan;
    Node? _objChoose;
    UIHeadBoxItem? _item;
    int _curType;
    Action<int>? _onBtnClick;

    public override void Initialize()
    {
        (_title, _userID, _userName) = (Get<Text>("Txt_Title"), Get<Text>("Txt_ID"), Get<Text>("Txt_Name"));
        (_userDan, _level, _imDan) = (Get<Text>("Txt_Dan"), Get<Text>("Level"), Get<Image>("Image_Dan"));
        _objChoose = Get("Choose");
        _objChoose?.SetActive(false);
        _item = UIBattleHelper.GetUIHeadBoxItem();
        if (_item != null && Get("Panel") is { } panel)
        {
            Utility.ResetTransfrom(_item.Node, panel);
        }
        SetClickEvent(OnButtonClick);
    }

    /// <param name="OnBtnClick">Called with the index.</param>
    public void SetInfo(AccountViewInfo? info, Action<int>? OnBtnClick, int index)
    {
        (_curType, _onBtnClick) = (index, OnBtnClick);
        if (info == null)
            return;
        _item?.InitUI(info.headIconId, info.HeadPicFrame, null);
        Show(_userID, info.UserId);
        Show(_userName, info.UserName);
        Show(_level, $"{info.Level}");
        if (CupDataMgr.Instance.GetCupDataByScore(info.MMR) is not { } cup)
            return;
        Show(_userDan, Localization.GetCfgText(cup.Name));
        _imDan.SetSpriteDynamic(cup.Icon);
    }

    public void SetTitle(string str) => Show(_title, str);

    public void UpdateChoose(bool bShow) => _objChoose?.SetActive(bShow);

    public void OnButtonClick() => _onBtnClick?.Invoke(_curType);

    static void Show(Text? label, string text)
    {
        if (label != null)
            label.Content = text;
    }
}
