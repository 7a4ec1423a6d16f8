namespace Mirevo.Desktop;

/// <summary>Questions that many players ask.</summary>
static class PreparedAnswers
{
    const string Key = "Robot_";

    /// <summary>Where an answer leads, by its number. No text can open anything else.</summary>
    internal static readonly Dictionary<int, (string Window, uint? Page)> Doors = new()
    {
        [3] = ("UIHallPicBook", null), [4] = ("UIHallPicBook", null), [10] = ("UIHallMainPlayer", null), [11] = ("UIHallSelectMode", null),
        [13] = ("UIHallSelectMode", null), [17] = ("UIHallMainPlayer", null), [18] = ("UIHallBag", 101u), [19] = ("UIHallBag", 99u),
        [20] = ("UIHallBag", 100u), [21] = ("UIHallMall", null), [22] = ("UIHallMall", null), [23] = ("UIHallBag", 35u),
        [24] = ("UIPopupCodeAward", null), [25] = ("UIHallBattlePassport", null), [26] = ("UIHallSeason", null), [28] = ("UIEmail", null),
        [29] = ("UIHallSpectator", null), [30] = ("UIHallMainPlayer", null), [31] = ("UISettings", 95u), [32] = ("UISettings", 97u),
        [33] = ("UISettings", 95u), [38] = ("UIHallSelectMode", null), [39] = ("UIHallPicBook", null), [40] = ("UIHallPicBook", null),
        [41] = ("UIHallSignIn", null), [42] = ("UIHallSignIn", null), [45] = ("UIHallTournament", null),
        [46] = ("UIHallSelectMode", null), [48] = ("UIHallMall", null), [49] = ("UIHallSelectMode", null),
        [54] = ("UIHallSelectMode", null), [55] = ("UISettings", null),
    };

    /// <summary>In the current language.</summary>
    public static List<PreparedAnswer> Read()
    {
        var all = new List<PreparedAnswer>();
        for (var number = 1; Localization.GetText(Key + number).Split('|') is [var question, var words, var answer]; number++)
            all.Add(new(question, answer, words.Split(' '), Doors.TryGetValue(number, out var door) ? door : null));
        return all;
    }
}

/// <param name="Words">They tell that a question is about this. Words such as "get" or "more" tell nothing.</param>
/// <param name="Door">The window where the answer can be seen.</param>
sealed record PreparedAnswer(string Question, string Answer, string[] Words, (string Window, uint? Page)? Door);
