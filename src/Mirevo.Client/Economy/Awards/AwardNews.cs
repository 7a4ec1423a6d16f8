namespace Mirevo.Client.Economy;

/// <summary>Gives the player what comes without a window of its own: for luck, for a rating and for sharing.</summary>
sealed class AwardNews : Singleton<AwardNews>, IPlayerData
{
    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(ShareMgr.Earned, static award => AwardConsumeHandler.Give([award]));
    }

    [CsTcpMsgCallback(CSMsgID.NtfLuckStarAward)]
    void NtfLuckStar(CSNtfLuckStarAward award) => AwardConsumeHandler.Give(award.Awards, btnAuthority: UIPopupAward.BtnShowAuthority.Ok);

    [CsTcpMsgCallback(CSMsgID.RspPelnoCommentAward)]
    void GetPelnoAward(CSRspGetPelnoCommentAward award) => AwardConsumeHandler.Give(award.Awards);
}
