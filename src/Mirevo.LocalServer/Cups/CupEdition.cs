using System.Globalization;
using System.Reflection;
using Google.Protobuf.Collections;

namespace Mirevo.LocalServer.Cups;

/// <summary>Gives the rows of a cup the dates of one period, and ids of their own that keep their first digit.</summary>
sealed class CupEdition(TournamentData cup, DateTime begin, DateTime end, TimeProvider clock)
{
    readonly DateTime _oldBegin = Parse(cup.TournamentStartTime)!.Value, _oldEnd = Parse(cup.TournamentEndTime)!.Value;

    /// <summary>Whether they are the same cup of two periods.</summary>
    public static bool AreAlike(ulong cup, ulong other) => cup % 10 == other % 10;

    public T Move<T>(T row) where T : IMessage<T>, IDeepCloneable<T>
    {
        var moved = row.Clone();
        MoveFields(moved);
        return moved;
    }

    /// <summary>In these tables all numbers of 64 bits are ids.</summary>
    void MoveFields(IMessage row)
    {
        foreach (var field in row.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public))
            switch (field.GetValue(row))
            {
                case ulong id:
                    field.SetValue(row, Move(id));
                    break;
                case RepeatedField<ulong> ids:
                    for (var i = 0; i < ids.Count; i++)
                        ids[i] = Move(ids[i]);
                    break;
                case string text when Parse(text) is { } time:
                    field.SetValue(row, Move(time));
                    break;
                case RepeatedField<ActivationTimeRange> ranges:
                    foreach (var range in ranges)
                        MoveFields(range);
                    break;
            }
    }

    /// <summary>The cup 5 becomes 7402785, and its round 501 becomes 740278501.</summary>
    ulong Move(ulong id)
    {
        var first = 1ul;
        while (id / first >= 10)
            first *= 10;
        return ((ulong)(begin.Ticks / TimeSpan.TicksPerDay) * 10 + id / first) * first + id % first;
    }

    /// <summary>Months differ in length: what ends with the cup still does.</summary>
    string Move(DateTime time) => Calendar.Text(Calendar.Seconds(time == _oldEnd ? end : begin + (time - _oldBegin), clock));

    static DateTime? Parse(string text) =>
        DateTime.TryParseExact(text, Calendar.Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : null;
}
