namespace Mirevo.Client.Economy;

[AutoCreateSingleton]
public class ChessSkinManager : Singleton<ChessSkinManager>, IPlayerData
{
    [Order(1)]
    void IPlayerData.Login(CSRspLogin reply) => Login(reply);

    [Order(-7)]
    void IPlayerData.Logout()
    {
        _ClearChessSkinSeriesDatas();
        DestroyInstance();
    }

    /// <summary>The chess piece that a skin belongs to; 0 when unknown.</summary>
    [Pending]
    public uint GoodsId2ChessId(uint goodId) => 0;

    /// <summary>The series that a skin belongs to.</summary>
    [Pending]
    public ChessSkinSeriesData? GetSkinSeriesDataByGoodId(uint goodId) => null;

    [Pending]
    public ChessSkinSeriesData? GetSkinSeriesDataBySeriesId(uint seriesId) => null;

    /// <summary>Called for every award, after it has reached the bag.</summary>
    [Pending]
    public void AddGoods(AwardConsumeHandler.AppendAward award) { }

    /// <summary>The player has begun to try a series.</summary>
    [Pending]
    public void UpdateSeriesExpire(CSRspUseExperienceCard? rsp) { }

    [Pending]
    public void Login(CSRspLogin rsp) { }

    [Pending]
    public void _ClearChessSkinSeriesDatas() { }
}
