/*
 * Decides which first-purchase packages are on sale and whether the activity is shown. InitConfig
 * loads them, Login remembers what was bought, and Offers and OpenUI ask Has, which looks at both
 * that and the payment history.
 */
namespace Mirevo.Client.Economy;

/// <summary>One of two packages for a first purchase. The smaller one can be supplemented later.</summary>
public class CFirstCharge : CActivity
{
    internal const int Knight = 1, KnightPlus = 2, Supply = 3;

    List<ChargeData> _packages = [];

    /// <summary>Before the last login.</summary>
    uint[] _bought = [];

    public override int ATType => ActivityType.FirstCharge;
    public override uint AttachType => AttachTab.UIHallFirstCharge;

    /// <summary>What the player can buy now.</summary>
    public IEnumerable<ChargeData> Offers =>
        _packages.Where(package => Has(Knight) ? package.PrivatePara == Supply : package.PrivatePara is Knight or KnightPlus);

    protected override IEnumerable<Award> Sources => _packages.SelectMany(static package => package.Awards);

    public override bool InitCustom() => OrskParam.IsOrskChannel && PayManager.PayOpened;

    public override bool InitConfig()
    {
        ShopMgr.Instance.GetFirstChargeDatas(out _packages);
        return _packages.Count > 0;
    }

    /// <summary>
    /// Nothing bought: open. Knight alone: still open, for Supply. KnightPlus alone, or Supply:
    /// closed, even while the event itself is open.
    /// </summary>
    public override bool OpenUI() => IsOpen && !Has(Supply) && (Has(Knight) || !Has(KnightPlus));

    public override void Login(CSRspLogin rsp)
    {
        base.Login(rsp);
        _bought = [.. rsp.FirstCharge.Keys];
    }

    protected override void Take(CSDTActivityGroup own) => state = State.Open;

    /// <summary>
    /// PrivatePara means something else for other types of charge, such as the group of a
    /// GiftPackage, so the type has to match, too.
    /// </summary>
    bool Has(int package) =>
        _bought.Concat(SelfPlayerInfo.PayHistoryDic.Keys).Any(id =>
            ShopMgr.Instance.GetChargeDataById(id) is { Type: CHARGETYPE.ChargeFirst } row && row.PrivatePara == package);
}
