namespace Mirevo.Client.Lobby;

/// <summary>Changes the player's name. Shows the price, because the first changes can be free.</summary>
[ResourceConfig("UI/Templates/Hall/MainPlayer/UIHallModifyName")]
public class UIHallModifyName : UIClosableMenu<UIHallModifyName>
{
    const int LongestInput = 21;

    [Authored] Node _picItem, _texFreeComment;
    [Authored] Image _picCandy;
    [Authored] Text _textCost;
    [Authored] InputField _inputFieldName;
    CSetName _cSetName;
    Consume? _price;

    public static void OpenUI(object? arg = null)
    {
        if (ActivityManager.Instance.CheckActByTypeByShow(ActivityType.SetName))
            ShowPopup();
    }

    public void OnClickRandomName() => _inputFieldName.Text = RandomRoleName.GetOneRandomName();

    public void OnBtnSure()
    {
        var name = CSetName.MakeUserNameLegal(_inputFieldName.Text);
        if (_inputFieldName.Text == SelfPlayerInfo.PlayerInfo.UserName)
            UIPopupTips.ShowLocalized("SetName_6");
        else if (CSetName.CheckUserNameError(name) is { } error)
            UIPopupTips.ShowLocalized(error);
        else if (!OrskParam.IsOrskChannel && Util.IsExistBadWords(name))
        {
            _inputFieldName.Text = Util.RemoveEmoji(name);
            UIPopupTips.ShowLocalized("SetName_4");
        }
        else if (_price == null)
            _cSetName.ReqModifyUserName(name);
        else
            NamePayment.Ask(_price, () => _cSetName.ReqModifyUserName(name));
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _inputFieldName.OnChanged.Add(OnInputFiledValueChange);
        When(ActivityManager.Instance.SetNameNtfDlg, OnSetNameAction);
    }

    protected override void OnVisable()
    {
        _inputFieldName.Text = SelfPlayerInfo.PlayerInfo.UserName;
        Follow(BagDataMgr.Instance.LoginDlg, ShowPrice); // a lost link logs in again while the player types
    }

    void ShowPrice()
    {
        _cSetName = (CSetName)ActivityManager.Instance.GetFromAT(ActivityType.SetName)!;
        _price = _cSetName.Price;
        _picItem.SetActive(_price != null);
        _texFreeComment.SetActive(_price == null);
        _textCost.Content = ((long)(_price?.Count ?? 0)).ToGroupedString();
        if (_price != null)
            _picCandy.SetSpriteDynamic(GoodsData.GetGoodsData(_price.Id, ITEMTYPE.Null)?.GetSpriteName(eSpriteSizeType.Null));
    }

    void OnInputFiledValueChange(string v)
    {
        if (Util.PreprocessNickname(CSetName.RefuseBlanks(v), LongestInput) is var name && name != v)
            _inputFieldName.Text = name;
    }

    void OnSetNameAction()
    {
        UIPopupTips.ShowLocalized("SetName_7");
        Close();
    }
}
