using System.Security.Cryptography;

namespace Mirevo.LocalServer.Accounts;

/// <summary>What an account has on its first day.</summary>
sealed class NewPlayer(Tables tables, TimeProvider clock, ServerOptions options)
{
    public const uint Candy = 1000;
    public const uint Donuts = 1001;
    public const uint WeeklyCandyLimit = 4000;

    /// <summary>Ids of players are numbers from here on. The cast has smaller ones.</summary>
    public const int FirstId = 100_000_000;

    const uint TutorialDone = 6;
    const uint ShownMatches = 20;
    const int Friends = 5;

    /// <summary>The first of their kind in the game, for a server that runs without its tables.</summary>
    const uint Avatar = 10001, Board = 10500, Portrait = 12001;

    /// <summary>Of these everybody owns the first one, so that there is always something to wear.</summary>
    static readonly ITEMTYPE[] _dress =
    [
        ITEMTYPE.HeadPicFrame, ITEMTYPE.ChatBubble, ITEMTYPE.ChatDanmaku, ITEMTYPE.ChessEffects, ITEMTYPE.ChessCombineEffect,
        ITEMTYPE.StreakWinTooltip,
    ];

    /// <param name="country">Where the client is; the first of the table when the game doesn't know it.</param>
    public LocalSave Create(string country)
    {
        var avatar = FirstOf(ITEMTYPE.ChessPlayerModel, otherwise: Avatar);
        var board = FirstOf(ITEMTYPE.Scene, otherwise: Board);
        var head = FirstOf(ITEMTYPE.HeadPic, otherwise: Portrait);
        var save = new LocalSave
        {
            // Names that begin with "AI" or "RB" are computer players.
            Id = RandomNumberGenerator.GetInt32(FirstId, int.MaxValue).ToString(),
            Base = new()
            {
                Level = 1,
                HeadPic = head,
                Scene = board,
                ChessPlayer = avatar,
                // The player chooses the shown one.
                NativeCountry = (tables.Countries.Datas.FirstOrDefault(row => row.Country == country)
                    ?? tables.Countries.Datas.FirstOrDefault())?.Country ?? "CN",
            },
            Stat = new()
            {
                RegisterTime = Calendar.Now(clock),
                CurChessPlr = new() { Id = avatar },
                UnSeasonData = new(),
            },
            Extra = new()
            {
                NewPlayerGuideFlag = options.HasTutorial ? 0 : TutorialDone,
                EnableNewPlayerMode = true,
                HistoryPvpShowLimit = ShownMatches,
                EvalWeekMoneyLimit = WeeklyCandyLimit,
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
            ChessSkins = new(),
            Mails = { Welcome() },
        };
        // Nobody begins alone: some of the cast already know the player.
        foreach (var friend in CastList.Pick(Friends, Random.Shared.Next()))
            save.Follows[friend.Id] = true;
        foreach (var id in _dress.Select(type => FirstOf(type, otherwise: 0)).Concat(FreeGoods())
            .Where(id => save.CountOf(id) == 0 && id != 0).ToList())
            save.Items.Add(new CSDTItem { Id = id, Count = 1 });
        return save;
    }

    CSDTMail Welcome() => new()
    {
        Id = 1,
        Title = "Mail_Welcome",
        Content = "Mail_Welcome_Text",
        Flag = 1, // keys of the client's texts
        Ts = Calendar.Now(clock),
        Awards = { new Award { Id = Candy, Count = 500 } },
    };

    /// <summary>The pictures among which a new player chooses, and the plain expressions.</summary>
    IEnumerable<uint> FreeGoods() =>
        tables.Common.DefaultHeadPics.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(uint.Parse)
            .Concat(tables.Items.Datas.Where(item => item is { Type: ITEMTYPE.Emotion, Quality: ITEMQUALITY.White })
                .Select(item => item.Id))
            .Distinct();

    uint FirstOf(ITEMTYPE type, uint otherwise) =>
        tables.Items.Datas.Where(item => item.Type == type).Select(item => item.Id).DefaultIfEmpty(otherwise).Min();
}
