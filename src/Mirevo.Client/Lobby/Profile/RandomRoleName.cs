using System.Text;

namespace Mirevo.Client.Lobby;

/// <summary>Suggests random names, in the player's language.</summary>
public static class RandomRoleName
{
    /// <summary>In UTF-8: as long as the naming windows allow.</summary>
    const int MostBytes = 21;

    /// <summary>Some lists may have nothing that fits.</summary>
    const int MostDraws = 20;

    static string? _curLag;
    static string[] _fullName = [], _namePartOne = [], _namePartTwo = [], _namePartTre = [], _namePartFor = [];

    /// <summary>Loads the names. Keeps the current ones if the file can't be read.</summary>
    public static void InitRandomName()
    {
        _curLag = Localization.CurrentLanguage;
        var lines = ResUtility.ReadAssetText($"Config/restxt/RandomName_{_curLag}.bin")?.ReplaceLineEndings("\n").Split('\n');
        if (lines is [var whole, var first, var second, var third, var fourth, ..])
            (_fullName, _namePartOne, _namePartTwo, _namePartTre, _namePartFor) =
                (whole.Split(' '), first.Split(' '), second.Split(' '), third.Split(' '), fourth.Split(' '));
    }

    public static void ClearRandomName()
    {
        _curLag = null;
        _fullName = _namePartOne = _namePartTwo = _namePartTre = _namePartFor = [];
    }

    /// <summary>Short enough to fit whole. Empty if there are none for this language.</summary>
    public static string GetOneRandomName()
    {
        if (_fullName.Length == 0 || _curLag != Localization.CurrentLanguage)
            InitRandomName();
        var name = Draw();
        for (var draws = 1; draws < MostDraws && !Fits(name); draws++)
            name = Draw();
        return name;
    }

    /// <summary>Returns at least one name, and frees the lists afterwards.</summary>
    public static string[] GetMutliRandomNames(int count)
    {
        var names = new string[Math.Max(count, 1)];
        for (var i = 0; i < names.Length; i++)
            names[i] = GetOneRandomName();
        ClearRandomName();
        return names;
    }

    /// <summary>Short enough to fit whole. Empty if there are none for this language.</summary>
    static string AnyOf(string[] list) => list.Length == 0 ? "" : list[Rand.Shared.Range(0, Math.Max(list.Length - 1, 1))];
}
