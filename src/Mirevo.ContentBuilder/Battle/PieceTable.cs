using Google.Protobuf;
using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>The table of pieces that windows outside a match read; it follows from the battle data.</summary>
static class PieceTable
{
    public const string Name = "chessinfo";

    public static byte[] Make(MatchSource match)
    {
        var table = new Msg.ChessInfo();
        foreach (var row in match.Config.Rows.Where(row => row.Has("Entity_Name")))
        {
            var piece = new PieceId(row.Id);
            var data = new Msg.ChessData { Id = (uint)row.Id, Quality = (uint)row.Int("rare"), Star = (uint)row.Int("star"),
                ChessId = (uint)piece.Card, ShowTheBase = true, RetreatEnvironment = StatusOf(row) };
            data.Races.AddRange(((string[])["raceskill1_id", "raceskill2_id"]).Select(row.Int).Where(id => id > 0).Select(id => (uint)id));
            if (row.Int("proskill_id") is var profession and > 0)
                data.Professions.Add((uint)profession);
            table.Datas.Add(data);
        }
        return table.ToByteArray();
    }

    static Msg.CHESSSTATUS StatusOf(ConfigSection row) => row.Int("type") switch
    {
        2 => Msg.CHESSSTATUS.Summon,
        3 => Msg.CHESSSTATUS.Monster,
        _ => Msg.CHESSSTATUS.Refresh,
    };
}
