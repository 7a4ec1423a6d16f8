/*
 * Serves small tables from static lists and dictionaries that are filled on first use. The getters
 * call a _Check method first, which treats an empty collection as not yet built and fills it from
 * the holder. For loading tips and ways to get stronger, the holder's callback empties the
 * collections after an update, so the next getter rebuilds them. Links and tutorial steps are read
 * from their holders directly.
 */
namespace Mirevo.Client.Config;

/// <summary>Tips, links and small lists for player-made maps.</summary>
public partial class CfgDataMgr
{
    static readonly Dictionary<uint, List<LoadingRankData>> _dicLoadingRankData = [];
    static readonly Dictionary<uint, MoreStrongerData> _dicMoreStronger = [];
    /// <summary>
    /// Keeps all rows in table order, including those with a repeated Id: for ids 5, 5, 6 the list
    /// has three rows and the dictionary two.
    /// </summary>
    static readonly List<MoreStrongerData> _listAllMoreStronger = [];
    static readonly Dictionary<int, SteamRoportData> _dicSteamRoport = [];
    static readonly List<SteamRoportData> _listAllSteamRoport = [];
    static readonly List<SteamMapLanguageData> _listAllSteamMapLanguage = [];

    /// <summary>Ways for players to get stronger.</summary>
    public List<MoreStrongerData> GetAllMoreStrongerData
    {
        get
        {
            _CheckMoreStrongerInfo();
            // This is the shared list itself, which an update empties; copy it to keep the rows.
            return _listAllMoreStronger;
        }
    }

    /// <summary>Reasons to report a map.</summary>
    public List<SteamRoportData> GetAllSteamRoportData
    {
        get
        {
            _ChecksteamRoport();
            return _listAllSteamRoport;
        }
    }

    public void _CheckLoadingRankInfo()
    {
        if (_dicLoadingRankData.Count == 0)
            _InitLoadingRankInfo();
    }

    public void _InitLoadingRankInfo() => _dicLoadingRankData.FillGroups(_loadingRankInfo.Datas, row => row.PoolId);

    /// <summary>
    /// Static because the initializer of a static holder refers to it. It doesn't refill, so an
    /// update loads nothing that isn't asked for.
    /// </summary>
    static void _ClearLoadingRankInfo() => _dicLoadingRankData.Clear();

    public List<LoadingRankData> GetOnPoolLoadingRankData(uint poolID)
    {
        _CheckLoadingRankInfo();
        // An unknown pool gives a new empty list that isn't stored, a known one the cached list.
        return _dicLoadingRankData.GetValueOrDefault(poolID) ?? [];
    }

    public void _CheckMoreStrongerInfo()
    {
        if (_dicMoreStronger.Count == 0 || _listAllMoreStronger.Count == 0)
            _InitMoreStrongerInfo();
    }

    public void _InitMoreStrongerInfo()
    {
        // FillFirst clears the dictionary itself, but AddRange would append to the old list.
        _ClearMoreStrongerInfo();
        _dicMoreStronger.FillFirst(_moreStrongerData.Datas, row => row.Id);
        _listAllMoreStronger.AddRange(_moreStrongerData.Datas);
    }

    static void _ClearMoreStrongerInfo()
    {
        _dicMoreStronger.Clear();
        _listAllMoreStronger.Clear();
    }

    public MoreStrongerData? GetMoreStrongerDataByID(uint id)
    {
        _CheckMoreStrongerInfo();
        return _dicMoreStronger.GetValueOrDefault(id);
    }

    public void _ChecksteamRoport()
    {
        if (_dicSteamRoport.Count > 0 && _listAllSteamRoport.Count > 0)
            return;
        // Indexed by Reporttype, so that is the id GetSteamRoportDataByID expects.
        _dicSteamRoport.FillFirst(_steamRoportData.Datas, row => row.Reporttype);
        _listAllSteamRoport.Clear();
        _listAllSteamRoport.AddRange(_steamRoportData.Datas);
    }

    public SteamRoportData? GetSteamRoportDataByID(int id)
    {
        _ChecksteamRoport();
        return _dicSteamRoport.GetValueOrDefault(id);
    }

    public void _ChecksteamMapLanguage()
    {
        if (_listAllSteamMapLanguage.Count == 0)
            _listAllSteamMapLanguage.AddRange(_steamLanguageData.Datas);
    }

    /// <summary>The key of a language by its name in the current language; empty for an unknown name.</summary>
    public string CheckLanguage(string str)
    {
        _ChecksteamMapLanguage();
        // Compares the translated names at each call, as they change with the current language.
        // Case matters, and the first match is used.
        return _listAllSteamMapLanguage.Find(row => Localization.GetText(row.MapKey) == str)?.MapKey ?? "";
    }

    /// <summary>Links to places outside the game.</summary>
    public List<CommunityRedirectionData> GetCommunityConfig() => [.. _communityRedirectionConfig.Datas];

    /// <summary>Position of a tutorial step; 0 if unknown.</summary>
    public uint GetGuideSequenceId(string key)
    {
        // A row whose SequenceId isn't a number is skipped: with "x" and then "12" for the same
        // key, the result is 12.
        foreach (var row in _guidesSequence.Datas)
            if (row.Key == key && uint.TryParse(row.SequenceId, out var id))
                return id;
        return 0;
    }
}
