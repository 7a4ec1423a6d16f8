namespace Mirevo.Desktop;

/// <summary>The server's answer to the login of an experienced player.</summary>
static class SampleLogin
{
    const uint Candy = 1000, Donuts = 1001, Gingerbread = 1100, Avatar = 10001, Board = 10500, Head = 12001;

    public static CSRspLogin Create() => new()
    {
        Id = "1",
        UsrName = "Marlow",
        ServerTime = DateTimeOffset.UtcNow.ToUnixTimeSeconds(),
        Base = new() { Level = 12, Exp = 320, HeadPic = Head, Scene = Board, ChessPlayer = Avatar, Country = "CN" },
        Stat = new() { CurChessPlr = new() { Id = Avatar }, UnSeasonData = new() },
        Extra = new() { EvalWeekMoney = 320, EvalWeekMoneyLimit = 900, NewPlayerGuideFlag = 6 },
        Season = new() { CurRankSeason = 1 },
        Items = { Own(Candy, 4280), Own(Donuts, 1150), Own(Gingerbread, 36) },
        ChessPlayers = { new CSDTChessPlayer { Id = Avatar } },

        // The client expects these to be set.
        Permission = new(),
        Notice = new(),
        Marquee = new(),
        Ads = new(),
        Activity = new(),
        ChannelFunction = new(),
        SignData = new(),
        CrVVVip = new(),
        Addiction = new(),
        Banners = new(),
        RecruitData = new(),
        Tasks = new(),
        GuildInfo = new(),
        Melee = new(),
        Passport = new(),
    };

    static CSDTItem Own(uint id, uint count) => new() { Id = id, Count = count };
}
