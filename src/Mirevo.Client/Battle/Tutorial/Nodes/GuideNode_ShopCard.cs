using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Knows which cards belong into the shop in each round. The match deals them itself.</summary>
public class GuideNode_ShopCard : GuideNode, IEventHandler<PlayerDataUpdateEvent>
{
    public List<IGuideCheck> StartUpChecks = [], OverChecks = [];
    public List<ShopRoundFreshInfo> ShopChessmanInfo = [];

    readonly GuideMultiCheck _startCheck = new();

    /// <summary>Chess ids of the present round.</summary>
    public IReadOnlyList<uint> Expected { get; private set; } = [];

    public override IEnumerator Enter(bool isForceOver) => Run();

    public override IEnumerator Run()
    {
        yield return _startCheck.Run(StartUpChecks);
        Expect(1);
        var stop = BattleLogicHelper.EventQueue.Begin(this);
        try
        {
            if (BattleLogicHelper.Context.currentRound == 0 && BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
                controller.req_RefeshShop();
            yield return _startCheck.Run(OverChecks);
        }
        finally
        {
            stop();
        }
        yield return Leave();
    }

    public override void Clear() => _startCheck.Clear();

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (eventData.DataType == PlayerDataUpdateEvent.Type.ShopAutoFresh && BattleLogicHelper.HostPlayer is { } host
            && host.playerCPPCore.swigCPtr == eventData.PlayerPresenter.swigCPtr)
            Expect(BattleLogicHelper.Context.currentRound);
    }

    void Expect(int round)
    {
        if (ShopChessmanInfo.Find(shop => shop.RoundCount == round) is { } known)
            Expected = [.. known.Chessmans.Select(static id => BattleRows.EntityIdToChessIdMap.GetValueOrDefault(id))
                .Where(static id => id != 0)];
    }

    [Authored]
    public class ShopRoundFreshInfo
    {
        public int RoundCount;
        public List<uint> Chessmans = [];
    }
}
