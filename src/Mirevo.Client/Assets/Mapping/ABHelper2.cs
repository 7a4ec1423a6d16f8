namespace Mirevo.Client.Assets;

/// <summary>
/// Maps every resource to one that the package contains: quality levels that share a model, and art that only the large
/// package had. Depends only on its arguments, so that the content build can use it too.
/// </summary>
public static class ABHelper2
{
    const string Heroes = "role/templates/h0";

    /// <summary>Also in the names of their lighter forms, which begin with "lowquality".</summary>
    const string HeroEffects = "effect/templates/battle/h0";

    /// <summary>Skins are in the folder of their hero: "h05602" in "h056".</summary>
    const int FolderLength = 4;

    /// <summary>Models whose names end in a quality level that the package ignores, and the character before it.</summary>
    static readonly Dictionary<string, char> _dicChar = new() { ["role/templates/m0"] = '_', [Heroes] = '_' };

    /// <summary>Suffixes of evolved heroes and their companions.</summary>
    static readonly string[] _formMarks = ["_c", "_t"];

    public static bool IsInWhiteResByString(string key) => _dicChar.ContainsKey(key);

    /// <param name="resName">"path", or "path:asset" if several assets share a bundle.</param>
    /// <param name="abName">Its bundle, or empty.</param>
    /// <param name="assetName">The asset in the bundle, or empty.</param>
    public static void Map(ref string resName, ref string abName, ref string assetName)
    {
        resName = resName.ToLowerInvariant();
        abName = abName.ToLowerInvariant();
        assetName = assetName.ToLowerInvariant();
        if (resName.Contains(Heroes))
        {
            MapHero(ref resName, ref abName, ref assetName);
            return;
        }
        Replace(ref resName, ref abName, ref assetName);
        if (resName.IndexOf(HeroEffects, StringComparison.Ordinal) is var at and >= 0)
        {
            UseHeroFolder(at + HeroEffects.Length, ref resName, ref abName, assetName);
            return;
        }
        SubstituteSegment(ref resName, ref abName, ref assetName);
        SubstituteAsset(ref resName, ref abName, ref assetName);
    }

    static void MapHero(ref string resName, ref string abName, ref string assetName)
    {
        var asset = AfterLast(resName, ':');
        var level = _formMarks.Any(asset.Contains) ? 2 : 1;
        if (resName.AsSpan().Count(_dicChar[Heroes]) >= level)
        {
            resName = BeforeLast(resName, '_');
            assetName = BeforeLast(assetName, '_');
        }
        NameSkin(resName, ref assetName);
        UseHeroFolder(Heroes.Length, ref resName, ref abName, assetName);
    }

    /// <summary>In the package a skin's number is in the name of the figure: "h05602:h056_c2" is "h056s2_c2".</summary>
    static void NameSkin(string resName, ref string assetName)
    {
        var folder = resName.AsSpan(Heroes.Length - "h0".Length);
        folder = folder[..Math.Max(0, folder.IndexOfAny(':', '/'))];
        if (folder.Length > FolderLength && assetName.AsSpan().StartsWith(folder[..FolderLength])
            && (assetName.Length == FolderLength || assetName[FolderLength] == '_') && int.TryParse(folder[FolderLength..], out var skin))
            assetName = $"{assetName[..FolderLength]}s{skin}{assetName[FolderLength..]}";
    }

    /// <param name="heroes">Where the folder's name goes on after "h0".</param>
    static void UseHeroFolder(int heroes, ref string resName, ref string abName, string assetName)
    {
        var start = heroes - "h0".Length;
        if (resName.AsSpan(start).IndexOfAny(':', '/') <= FolderLength)
            return;
        var end = start + FolderLength;
        resName = $"{resName[..end]}:{assetName}";
        abName = $"{abName[..Math.Min(abName.Length, "artresources/".Length + end)]}.ab";
    }

    static void Replace(ref string resName, ref string abName, ref string assetName)
    {
        foreach (var (parts, replacement) in ArtSubstitutes.Replacements)
        {
            if (replacement != "" && resName.Contains(replacement) || !parts.All(resName.Contains))
                continue;
            if (replacement == "")
            {
                resName = BeforeLast(resName, '_');
                assetName = BeforeLast(assetName, '_');
            }
            else
            {
                resName = resName.Replace(parts[^1], replacement);
                assetName = assetName.Replace(parts[^1], replacement);
                abName = abName.Replace(parts[^1], replacement);
            }
            return;
        }
    }

    /// <summary>For art with one bundle per asset.</summary>
    static void SubstituteSegment(ref string resName, ref string abName, ref string assetName)
    {
        if (!resName.Contains('/') || Find(ArtSubstitutes.Segments, resName) is not { } packaged)
            return;
        var segment = AfterLast(resName, '/');
        var name = segment.Split(':') is [_, var asset, ..] ? asset : segment;
        if (packaged.Contains(name))
        {
            abName = $"{Folder(abName, '/')}{assetName}.ab";
            return;
        }
        var substitute = packaged[0];
        var (old, other) = (name.Split('_')[0], substitute.Split('_')[0]);
        resName = Rename(Folder(resName, '/') + substitute);
        abName = Rename($"{Folder(abName, '/')}{substitute}.ab");
        assetName = substitute;

        string Rename(string path) => old == "" ? path : path.Replace(old, other);
    }

    /// <summary>For art that shares bundles.</summary>
    static void SubstituteAsset(ref string resName, ref string abName, ref string assetName)
    {
        if (!resName.Contains(':') || Find(ArtSubstitutes.Assets, resName) is not { } packaged
            || packaged.Contains(AfterLast(resName, ':')))
            return;
        var substitute = packaged[0];
        if (!resName.Contains(ArtSubstitutes.WithFolder))
        {
            resName = Folder(resName, ':') + substitute;
        }
        else
        {
            if (substitute.Split('_') is not [var folder, _, ..])
                return;
            resName = $"{Folder(resName, '/')}{folder}:{substitute}";
            abName = $"{Folder(abName, '/')}{folder}.ab";
        }
        assetName = substitute;
    }

    static string[]? Find((string[] Parts, string[] Packaged)[] table, string resName)
    {
        foreach (var (parts, packaged) in table)
            if (parts.All(resName.Contains))
                return packaged;
        return null;
    }

    /// <summary>Everything up to and including the last mark; empty without one.</summary>
    static string Folder(string path, char mark) => path[..(path.LastIndexOf(mark) + 1)];

    static string AfterLast(string path, char mark) => path[(path.LastIndexOf(mark) + 1)..];

    static string BeforeLast(string path, char mark) => path.LastIndexOf(mark) is var at and >= 0 ? path[..at] : path;
}
