namespace Mirevo.Client.Economy;

/// <summary>Gifts of money among the best customers of a messenger. This client has no part in it, whatever the server sends.</summary>
public class CCrVVipRedPacket : CActivity
{
    public override int ATType => ActivityType.CrVVipRedPacket;
    public override uint AttachType => AttachTab.UIHallBigPlayerGiveLike;
    public override string Name => Localization.GetText("Chirra_Big_Player_Name63");
    public override int Kind => ActivityKind.CrVVip;

    public override bool InitCustom() => false;
}
