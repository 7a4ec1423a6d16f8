using System.Security.Cryptography;

namespace Mirevo.LocalServer.Accounts;

/// <summary>What an account has on its first day.</summary>
sealed class NewPlayer(Tables tables, TimeProvider clock)
{
    public const uint Candy = 1000;
    public const uint Donuts = 1001;
    const uint WeeklyCandyLimit = 2000;
    const uint ShownMatches = 20;
    /// <summary>Keeps the province question away; nothing here knows provinces.</summary>
    static readonly long never = new DateTimeOffset(2100, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();

    public LocalSave Create()
    {
        var avatar = FirstOf(ITEMTYPE.ChessPlayerModel, otherwise: 2001);
        var board = FirstOf(ITEMTYPE.Scene, otherwise: 3001);
        var head = FirstOf(ITEMTYPE.HeadPic, otherwise: 4001);
        var country = tables.Countries.Datas.FirstOrDefault()?.Country ?? "CN";
        return new LocalSave
        {
            // Names that begin with "AI" or "RB" are computer players.
            Id = RandomNumberGenerator.GetInt32(100_000_000, int.MaxValue).ToString(),
            Base = new()
            {
                Level = 1,
                HeadPic = head,
                Scene = board,
                ChessPlayer = avatar,
                Country = country,
                NativeCountry = country,
                NextSetProvinceTime = never,
            },
            Stat = new()
            {
                RegisterTime = clock.GetUtcNow().ToUnixTimeSeconds(),
                CurChessPlr = new() { Id = avatar },
                UnSeasonData = new(),
            },
            Extra = new()
            {
                NewPlayerGuideFlag = 6, // the tutorial counts as done
                EnableNewPlayerMode = true,
                HistoryPvpShowLimit = ShownMatches,
                EvalWeekMoneyLimit = WeeklyCandyLimit,
                WeekIndex = 1,
                CompleteInfoInput = true,
            },
            Items =
            {
                new CSDTItem { Id = Candy, Count = 1000 },
                new CSDTItem { Id = Donuts, Count = 100 },
                new CSDTItem { Id = avatar, Count = 1 },
                new CSDTItem { Id = board, Count = 1 },
                new CSDTItem { Id = head, Count = 1 },
            },
            ChessPlayers = { new CSDTChessPlayer { Id = avatar } },
            Permission = new(),
        };
    }

    uint FirstOf(ITEMTYPE type, uint otherwise) =>
        tables.Items.Datas.Where(item => item.Type == type).Select(item => item.Id).DefaultIfEmpty(otherwise).Min();
}
