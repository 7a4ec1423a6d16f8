using System.Text;

namespace Mirevo.Client.Economy;

/// <summary>Suggests random names, in the player's language.</summary>
public static class RandomRoleName
{
    /// <summary>In UTF-8: what the naming windows accept.</summary>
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

    /// <summary>Short enough to be accepted. Empty if there are none for this language.</summary>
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

    static bool Fits(string name) => Encoding.UTF8.GetByteCount(name) <= MostBytes && CSetName.MakeUserNameLegal(name) == name;

    static string Draw()
    {
        var kind = Rand.Shared.Range(0, 100);
        if (kind <= 25 && _fullName.Length > 0)
            return AnyOf(_fullName);
        string[][][] joined = [[_namePartOne, _namePartTwo, _namePartTre, _namePartFor], [_namePartOne, _namePartTwo, _namePartTre],
            [_namePartOne, _namePartTre]];
        var parts = joined.Skip(kind <= 50 ? 0 : kind <= 75 ? 1 : 2).FirstOrDefault(parts => parts.All(part => part.Length > 0))
            ?? [_fullName];
        return string.Concat(parts.Select(AnyOf));
    }

    /// <summary>Never picks the last entry, which only marks the end of the list.</summary>
    static string AnyOf(string[] list) => list.Length == 0 ? "" : list[Rand.Shared.Range(0, Math.Max(list.Length - 1, 1))];
}
