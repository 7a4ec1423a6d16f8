using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>What the players of a new room play for. They agree to it by coming, so it can't change later.</summary>
public partial class UIHallBaseCreateRoomSet
{
    const int On = 0, Off = 1, UsualStake = 10, UsualLimit = 100, MostStake = 9999;

    public DropDown DropdownPutRewardSwitch, DropdownPutRewardType;
    public InputField MinPutReward, MaxPutReward;
    public Node PutReward, InputRoomRewardRange, LockIconObj;

    /// <summary>Goods that can be staked, in the order of the list.</summary>
    int[] _rewardTypes = [];

    bool CanStake => !Team.IsRoom && _rewardTypes.Length > 0 && ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Reward)
        && (WorkshopUtility.CheckTeamOPSettingIsWorkshop(TeamSetting)
            || CfgDataMgr.Instance.GetModeDataCfgInfo((PVPMODE)TeamSetting.SubMode) is not { MoneyModSwitch: 0 });

    void PrepareStakes()
    {
        List<GoodsData> goods = [];
        foreach (var id in (CfgDataMgr.Instance.CommonCfgInfo?.BountyType ?? "").Split(','))
            if (uint.TryParse(id, CultureInfo.InvariantCulture, out var known) && GoodsData.Create(known, 1) is { } currency)
                goods.Add(currency);
        _rewardTypes = [.. goods.Select(currency => (int)currency.ID)];
        DropdownPutRewardType.Options = [.. goods.Select(currency => new DropDownOption { Text = currency.Name })];
        Fill(DropdownPutRewardSwitch, "Workshop_SetRoom_UIButton_1", "Workshop_SetRoom_UIButton_2");
        DropdownPutRewardSwitch.OnChanged.Add(index =>
        {
            TeamSetting.Bounty = index == On
                ? new BountySetting { CurrencyId = _rewardTypes[0], CurrencyMin = UsualStake, CurrencyMax = UsualLimit } : null;
            ShowStakes();
        });
        DropdownPutRewardType.OnChanged.Add(index => TeamSetting.Bounty?.CurrencyId = _rewardTypes[index]);
        MinPutReward.OnEndEdit.Add(text => TeamSetting.Bounty?.CurrencyMin = ReadStake(MinPutReward, text));
        MaxPutReward.OnEndEdit.Add(text => TeamSetting.Bounty?.CurrencyMax = ReadStake(MaxPutReward, text));
    }

    static int ReadStake(InputField field, string text)
    {
        var stake = int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? Math.Clamp(number, 0, MostStake) : 0;
        field.Text = $"{stake}";
        return stake;
    }

    void ShowStakes()
    {
        if (!CanStake && !Team.IsRoom)
            TeamSetting.Bounty = null;
        var stakes = TeamSetting.Bounty;
        PutReward.SetActive(CanStake);
        InputRoomRewardRange.SetActive(stakes != null);
        DropdownPutRewardSwitch.SetValue(stakes != null ? On : Off, notify: false);
        if (stakes == null)
            return;
        var locked = CurrencyOfMap();
        if (locked >= 0)
            stakes.CurrencyId = _rewardTypes[locked];
        DropdownPutRewardType.SetValue(Math.Max(0, Array.IndexOf(_rewardTypes, stakes.CurrencyId)), notify: false);
        DropdownPutRewardType.ShowValue();
        DropdownPutRewardType.Interactable = locked < 0;
        LockIconObj.SetActive(locked >= 0);
        (MinPutReward.Text, MaxPutReward.Text) = ($"{stakes.CurrencyMin}", $"{stakes.CurrencyMax}");
    }

    /// <summary>Who pays for a seat with a ticket stakes what the ticket was bought for.</summary>
    /// <returns>Position in the list; -1 if the player can choose.</returns>
    int CurrencyOfMap()
    {
        var map = WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(TeamSetting.Workshop?.MapId ?? 0, true);
        var ticket = WorkshopUtility.GetSubModeConsume(WorkshopUtility.GetSubModeDataById(map, TeamSetting.Workshop?.SubMapId ?? 0));
        return ticket == null
            ? -1 : Array.FindIndex(_rewardTypes, currency => WorkshopUtility.CompareTicketAndReward((int)ticket.ID, currency));
    }
}
