/*
 * Reads mode files into a map that is shared through Instance. The first LoadMode creates it, and
 * Dispose drops it with all its modes, so the next load starts empty.
 */
using System.Text;

namespace Mirevo.Client.Config;

/// <summary>The modes that can be played.</summary>
public class BattleModeConfigManager
{
    /// <summary>Null until a mode has been loaded.</summary>
    public static BattleModeConfigManager? Instance { get; internal set; }

    /// <summary>By <see cref="BattleModeConfig.IdentityName"/>.</summary>
    public Dictionary<string, BattleModeConfig> BattleModeMap { get; } = new(10);

    /// <param name="path">Such as "Config/battleConfig/Normal001.json".</param>
    public static void LoadMode(string path)
    {
        Instance ??= new BattleModeConfigManager();
        // Absent content becomes empty text, so that it ends in the exception below, which names
        // the path.
        var text = Encoding.UTF8.GetString(ServerDataConfigMgr.Instance.GetTableConfigContent(path) ?? []);
        if (RecordJson.Read(text, typeof(BattleModeConfig)) is not BattleModeConfig mode)
            throw new InvalidDataException($"The mode {path} is missing or damaged. Install the game again.");
        // A mode without a name has no key and is left out. Add throws if the key is already
        // there.
        if (!string.IsNullOrEmpty(mode.ModeName))
            Instance.BattleModeMap.Add(mode.IdentityName!, mode);
    }

    public static void Dispose() => Instance = null;
}
