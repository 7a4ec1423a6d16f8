using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>Makes the records of those who take part in a match.</summary>
static class Lineup
{
    /// <summary>Portrait of computer players without a name, as rooms show them.</summary>
    const uint Machine = 12008;

    const int Places = 8;
    const int MatchesToLearn = 12;
    const int FirstReferee = 1000;
    const int FirstObserver = 2000;

    /// <summary>A team sits together; computer players take the other places, first those whose face nobody has yet.</summary>
    /// <param name="cast">Who may sit down.</param>
    public static List<Participant> Fill(IEnumerable<TeamMember> team, int campSize, People people, IEnumerable<CastMember> cast)
    {
        var members = team.Select(member => (member.Account, member.Cast)).ToList();
        var faces = members.Select(member => member.Account?.Save.Base.HeadPic ?? people.Describe(member.Cast!).HeadPic).ToHashSet();
        members.AddRange(cast.Where(other => members.All(member => member.Cast != other))
            .OrderBy(other => !faces.Add(people.Describe(other).HeadPic))
            .Take(Places - members.Count).Select(other => ((Account?)null, (CastMember?)other)).ToList());
        return [.. members.Select((member, index) => new Participant(member.Account, member.Cast, (uint)(index / campSize + 1)))];
    }

    /// <summary>The seats of a room decide who plays together. Camps are numbered without gaps.</summary>
    public static List<Participant> Of(IEnumerable<TeamMember> room, int campSize)
    {
        var camps = room.GroupBy(member => member.Slot / campSize).OrderBy(camp => camp.Key);
        return [
            .. camps.SelectMany(
                (camp, index) => camp.Select(member => new Participant(member.Account, member.Cast, (uint)index + 1, !member.IsAi)))];
    }

    /// <param name="host">Whose country computer players without a name have.</param>
    public static List<PvpPlayerData> Describe(IReadOnlyList<Participant> participants, People people, LocalSave host)
    {
        var players = participants.Select(participant => participant.Account != null
            ? Describe(participant.Account.Save) : Describe(people.Describe(participant.Cast!), people.AvatarOf(participant.Cast!)))
            .ToList();
        for (var index = 0; index < players.Count; index++)
        {
            (players[index].Index, players[index].Camp) = ((uint)index, participants[index].Camp);
            players[index].ChessSkins.Add(people.SkinsOf(participants[index]));
            if (participants[index].IsNamed)
                continue;
            (players[index].UsrName, players[index].HeadPic, players[index].Country) = ("", Machine, host.Base.Country);
            players[index].CurShowItems.Clear();
        }
        return players;
    }

    /// <summary>Who is there without playing is numbered apart.</summary>
    public static List<PvpPlayerData> Describe(IEnumerable<TeamMember> onlookers)
    {
        var (referee, observer) = (FirstReferee, FirstObserver);
        return [.. onlookers.Select(member =>
        {
            var person = Describe(member.Account!.Save);
            person.TeamGroup = member.Group;
            person.Index = (uint)(member.Group == TEAMGROUP.TypeReferee ? referee++ : observer++);
            return person;
        })];
    }

    /// <summary>A referee's number among the referees.</summary>
    public static int NumberOf(PvpPlayerData referee) => (int)referee.Index - FirstReferee;

    /// <summary>
    /// How well the computer plays at each seat; the one with the best name plays best, and who stands in for a person never badly.
    /// </summary>
    /// <param name="people">Whose record decides it.</param>
    public static Rivals Grades(PVPMODE mode, IReadOnlyList<PvpPlayerData> players, IReadOnlyList<LocalSave> people, RivalTable table)
    {
        var robots = players.Where(player => player.IsRobot).OrderBy(player => player.MMR).ToList();
        if (people.Count == 0 || robots.Count == 0)
            return new([.. players.Select(_ => BotGrade.Normal)], RivalTable.All);
        var rating = people.Average(save => mode == PVPMODE.TeamBattleRank ? save.Stat.TMMR : save.Stat.MMR);
        var rivals = table.For(robots.Count, (int)people.Average(save => AttentionFor(save, table)), (int)rating);
        return rivals with
        {
            Grades = [.. players.Select(player => player.IsRobot ? rivals.Grades[robots.IndexOf(player)] : BotGrade.Normal)],
        };
    }

    /// <summary>Who has played long before this was kept needs no help.</summary>
    public static int AttentionFor(LocalSave player, RivalTable rivals) => player.RivalAttention > 0 ? (int)player.RivalAttention
        : player.Stat.CompetitionCnt < MatchesToLearn ? rivals.First : RivalTable.All;

    /// <param name="beans">What is played for, if anything.</param>
    public static Seat[] Seats(MatchOpening opening, MapBeans? beans) =>
    [
        .. opening.Players.Zip(opening.Grades, (player, grade) => new Seat
        {
            Uid = player.IsRobot ? "" : player.Id,
            Team = (int)player.Camp - 1,
            Grade = (BotGrade)grade,
            Attention = opening.Attention,
            Tokens = beans?.Purse ?? 0,
            Ticket = beans?.Ticket ?? 0,
        }),
    ];

    static PvpPlayerData Describe(LocalSave player) => new()
    {
        Id = player.Id,
        UsrName = player.UsrName,
        Lvl = player.Base.Level,
        MMR = player.Stat.MMR,
        TMMR = player.Stat.TMMR,
        HeadPic = player.Base.HeadPic,
        SceneSkin = player.Base.Scene,
        ChessPlayerSkin = player.Base.ChessPlayer,
        DamageEffect = player.Base.DamageEffect,
        Country = player.Base.Country,
        Province = player.Base.Province,
        CurShowItems = { player.Base.CurShowItems },
        Settings = { player.Settings },
        CurChessPlr = new() { Id = player.Base.ChessPlayer, Equips = { player.Stat.CurChessPlr.Equips } },
    };

    /// <summary>Under its own name and face, so that one can follow it afterwards.</summary>
    static PvpPlayerData Describe(CSDTPlayerBaseInfo member, uint avatar) => new()
    {
        Id = member.Id,
        UsrName = member.UsrName,
        IsRobot = true,
        Lvl = member.Level,
        MMR = member.MMR,
        TMMR = member.TMMR,
        HeadPic = member.HeadPic,
        CurShowItems = { [(uint)ITEMTYPE.HeadPicFrame] = member.HeadPicFrame },
        SceneSkin = member.Scene,
        ChessPlayerSkin = avatar,
        Country = member.Country,
        Province = member.Province,
        CurChessPlr = new() { Id = avatar },
    };
}
