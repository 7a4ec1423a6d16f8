/*
 * Runs the window in which a new player picks name, portrait and area. OnVisable proposes all
 * three, and OnClickConfirm checks the name and sends area and name. The answers aren't awaited
 * there: HookUpdate watches the player's data and closes the window when name and area are both
 * present. Portraits are different, as each click is sent at once. Subclasses can replace how the
 * area is proposed, sent and recognised, and how typed text is cleaned.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Lets a new player choose a name, portrait and country. Closes once the server has accepted name and country.</summary>
public abstract class NamingWindow<T> : UIMenu<T> where T : NamingWindow<T>
{
    const int HeadsInSight = 6;

    readonly List<UIHeadItem> _listHeadItem = [];
    string[] _listHeadIconId = [];
    uint _headIconId;
    [Authored] InputField _inputName;
    [Authored] UIHeadItem _uiHeadItem;
    [Authored] ScrollView _srPortraits;
    [Authored] Image _picChooseCountry;
    /// <summary>
    /// Keeps the registration events to one time, since HookUpdate may pass there often while the
    /// area is still missing.
    /// </summary>
    bool _trackEvent;

    protected CountryData? curCountryData;
    protected uint curProvince;

    protected static CountryProvinceShowType AreaShown =>
        GlobalConfig.Instance.GetChannelConfig()?.CntPvcShowType ?? CountryProvinceShowType.None;

    /// <summary>The server already knows the player's country.</summary>
    protected virtual bool HasArea => !string.IsNullOrEmpty(SelfPlayerInfo.PlayerInfo.Country);

    public static void ChooseCountry() => FunctionSkip.OpenUIByChannelConfig();

    public void OnClickRandomName() => Propose(RandomRoleName.GetOneRandomName());

    public void OnClickConfirm()
    {
        // Cleaned again, because a subclass may allow more while the player types.
        var name = CSetName.MakeUserNameLegal(_inputName.Text ?? "");
        if (CSetName.CheckUserNameError(name) is { } error)
        {
            UIPopupTips.ShowLocalized(error);
            return;
        }
        // The name is refused, but put back without its emoji so that the player can edit it.
        if (!OrskParam.IsOrskChannel && Util.IsExistBadWords(name))
        {
            Propose(Util.RemoveEmoji(name));
            UIPopupTips.ShowLocalized("SetName_4");
            return;
        }
        // First: the name's answer closes this window, and the lobby asks those for their province who have none.
        SendArea();
        // If the name was accepted earlier and only the country is missing, a second click sends
        // just the country.
        if (string.IsNullOrEmpty(SelfPlayerInfo.PlayerInfo.UserName))
            CSetName.ReqUseName(name);
    }

    protected override void OnInitialize()
    {
        _uiHeadItem.Node.SetActive(false);
        _inputName.OnChanged.Add(OnInputFiledValueChange);
        When(SelfPlayerInfo.CountryDataChgDlg, OnCountryDataChgDlg);
    }

    protected override void OnVisable()
    {
        _listHeadIconId = CfgDataMgr.Instance.CommonCfgInfo?.DefaultHeadPics.Split(',') ?? [];
        if (_listHeadIconId.Length > 0)
        {
            // An entry that isn't a number gives 0, which marks no portrait.
            _ = uint.TryParse(_listHeadIconId[0], out var first);
            OnChangeHeadIcon(first);
            // Marks the portrait at once, without waiting for the server's answer.
            ShowHeadIcon(first);
            // Six portraits stay fixed, seven can be scrolled. The configured entries are counted,
            // including those that ShowHeadIcon skips.
            _srPortraits.Horizontal = _listHeadIconId.Length > HeadsInSight;
        }
        var name = PlatformBridge.Instance.GetFaceBookUsername();
        Propose(string.IsNullOrEmpty(name) ? RandomRoleName.GetOneRandomName() : name);
        ProposeArea();
    }

    protected override void HookUpdate()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        // The name stays empty until the server has accepted one.
        if (string.IsNullOrEmpty(player.UserName))
            return;
        if (!_trackEvent)
        {
            _trackEvent = true;
            PlatformBridge.Instance.TrackEvent("OTHER_REG_" + player.UserId);
            PlatformBridge.Instance.TrackEvent("OTHER_LOGIN_" + player.UserId);
            PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstSetName, Array.Empty<string>());
            PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstSetNameEnd, Array.Empty<string>());
        }
        if (!HasArea)
            return;
        GuideManager.SetGuideProgress(GuideManager.GuideProgressState.First);
        HallState.Instance.EnterDefaultState();
        Close();
    }

    protected virtual void ProposeArea()
    {
        if (AreaShown == CountryProvinceShowType.Country)
        {
            OnCountryDataChgDlg(CfgDataMgr.Instance.GetCountryDataByCountry(), req: false);
            return;
        }
        // Where countries aren't shown the player can't pick one, so the channel's default is
        // taken, or "CN" if it names none.
        _picChooseCountry.Node.SetActive(false);
        var home = GlobalConfig.Instance.GetChannelConfig()?.DefaultCountry;
        curCountryData = CfgDataMgr.Instance.GetCountryDataByCountry(string.IsNullOrEmpty(home) ? "CN" : home);
    }

    /// <summary>Removes characters that aren't allowed while the player types.</summary>
    protected virtual string Cleaned(string name) => CSetName.MakeUserNameLegal(name);

    /// <summary>Sends the country to the server if necessary.</summary>
    protected virtual void SendArea()
    {
        if (!HasArea)
            SelfPlayerInfo.ReqCountryLog(curCountryData, req: true, showTips: false);
    }

    protected void ShowArea(float scale)
    {
        Util.SetAreaIdentifySprite(_picChooseCountry, curCountryData?.Country ?? "", curProvince, Util.ProvinceIconStyleType.big, scale);
    }

    void OnCountryDataChgDlg(CountryData? countryData, bool req)
    {
        // A report with req set confirms what was sent and leaves the suggestion alone.
        if (req)
            return;
        curCountryData = countryData;
        ShowArea(1);
    }

    void OnInputFiledValueChange(string v)
    {
        // Writes to the field only if cleaning has changed the text, so clean input is left alone.
        if (Cleaned(CSetName.RefuseBlanks(v)) is var name && name != v)
            Propose(name);
    }

    void Propose(string name)
    {
        _inputName.Text = name;
    }

    void OnChangeHeadIcon(uint id) => BagDataMgr.Instance.ReqGoodsSetting(id, msg =>
    {
        if (msg?.Rsp?.ErrCode != RESULT.Success)
            return;
        // The window may have closed before the answer came. The player's data is updated either
        // way.
        if (HasInstance)
            ShowHeadIcon(id);
        SelfPlayerInfo.PlayerInfo.headIconId = id;
    }, bShowTips: false);

    void ShowHeadIcon(uint id)
    {
        _headIconId = id;
        // Counts the cells in use, while i counts the entries. For "0,101,102" with goods for both
        // numbers, the entry at i = 1 goes into cell 0.
        var shown = 0;
        for (var i = 0; i < _listHeadIconId.Length; i++)
        {
            // Skips entries that aren't numbers, are 0 or have no goods data, without leaving a
            // gap.
            if (!uint.TryParse(_listHeadIconId[i], out var head) || head == 0
                || GoodsData.Create(head, 0) is not { BaseData: not null } goods)
                continue;
            if (shown == _listHeadItem.Count)
            {
                if (_uiHeadItem.Clone() is not UIHeadItem cell)
                    return;
                _listHeadItem.Add(cell);
            }
            var item = _listHeadItem[shown++];
            item.Node.SetActive(true);
            item.InitUI(goods, i, goods.ID == _headIconId, OnChangeHeadIcon);
        }
        // Cells left over from an earlier, longer list are hidden and kept for reuse.
        foreach (var unused in _listHeadItem.Skip(shown))
            unused.Node.SetActive(false);
    }
}
