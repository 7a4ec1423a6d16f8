/*
 * Lets the player pick a stake within the bounty's limits and sends it to the team. OpenUI opens
 * only in a room with a bounty, and InitUI takes over its limits. The slider and Step both end in
 * Choose, which keeps the value and its text together. Confirm checks the balance before sending.
 */
namespace Mirevo.Client.Lobby;

/// <summary>How much the player stakes on the room's match.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIWorkshopRoomPutRewardPopup")]
public class UIWorkshopRoomPutRewardPopup : UIClosableMenu<UIWorkshopRoomPutRewardPopup>
{
    /// <summary>The currency that can be bought.</summary>
    const uint Donut = 1001;

    public Slider PutSlider;
    public Image RewardIcon;
    public Text PutNumText, MinPutNumText, MaxPutNumText;

    int _minPutNum, _maxPutNum, _curValue;
    uint _currency;

    public static void OpenUI()
    {
        if (!TeamManager.Instance.IsRoom || TeamManager.Instance.CustomInfo.SettingData?.Bounty is not { } bounty)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(bounty);
    }

    public void InitUI(BountySetting bounty)
    {
        (_minPutNum, _maxPutNum, _currency) =
            (bounty.CurrencyMin, Math.Max(bounty.CurrencyMin, bounty.CurrencyMax), (uint)bounty.CurrencyId);
        if (GoodsData.Create(_currency, 1) is { } currency)
            RewardIcon.SetSpriteDynamic(currency.GetSpriteName(eSpriteSizeType.Null));
        MinPutNumText.Content = $"{_minPutNum}";
        MaxPutNumText.Content = $"{_maxPutNum}";
        // Set quietly, so the next line has to refresh the value and its text itself.
        PutSlider.SetValue(0, notify: false);
        RefreshCurValue(0);
    }

    /// <param name="v">0 to 1.</param>
    public void RefreshCurValue(float v) => Choose(_minPutNum + (int)MathF.Ceiling((_maxPutNum - _minPutNum) * v));

    public void Step(int change)
    {
        Choose(Math.Clamp(_curValue + change, _minPutNum, _maxPutNum));
        // With limits 10 and 50, a stake of 25 puts the slider at 15 / 40 = 0.375. Equal limits
        // would divide by zero. Quiet, because the handler would work the stake out again from a
        // rounded fraction.
        PutSlider.SetValue(_maxPutNum == _minPutNum ? 0 : (float)(_curValue - _minPutNum) / (_maxPutNum - _minPutNum), notify: false);
    }

    public void Confirm()
    {
        // Copied because the top-up callback can run later, when InitUI may have changed the
        // fields.
        var (currency, stake) = (_currency, _curValue);
        Close();
        // Only a shortage of Donut leads to a top-up, for the missing part: 30 owned and a stake
        // of 50 ask for 20.
        if (!TryPut() && currency == Donut)
            UIPopupFastCharge.OpenUI((int)(stake - Owned()), () =>
            {
                // The balance is checked again, as it may still be too small.
                if (!TryPut())
                    Refuse();
            });
        else if (Owned() < stake)
            Refuse();

        long Owned() => (long)BagDataMgr.Instance.GetGoodsCount(currency);

        bool TryPut()
        {
            if (Owned() < stake)
                return false;
            TeamManager.Instance.ReqTeamBetOnBounty(stake);
            return true;
        }

        static void Refuse() => UIPopupTips.ShowLocalized("Workshop_Room_Tips_1");
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        PutSlider.OnChanged.Add(RefreshCurValue);
    }

    void Choose(int stake)
    {
        _curValue = stake;
        PutNumText.Content = $"{stake}";
    }
}
