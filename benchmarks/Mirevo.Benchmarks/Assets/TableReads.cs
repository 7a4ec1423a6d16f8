/*
 * Times the packaged tables in two ways. Run first has Tables collect one read for each table
 * holder through reflection and calls them all, once for the first reading and then repeatedly
 * after resource updates. It then hands several kinds of rows to Race, which sets the client's own
 * look-up against a dictionary of the same rows. The first figure only means a first reading while
 * nothing else in the process has read the tables.
 */
using System.Diagnostics;
using System.Reflection;
using Mirevo.Client.Assets;
using Mirevo.Client.Config;
using Msg;

namespace Mirevo.Benchmarks.Assets;

/// <summary>The packaged tables: how long they take to read, and what a question about a row costs.</summary>
static class TableReads
{
    const double ReadLimit = 150;
    /// <summary>
    /// A ratio, not a time: a look-up may take a fifth longer than the dictionary's.
    /// </summary>
    const double LookUpLimit = 1.2;

    public static void Run(Report report)
    {
        // Collected before the clock starts, so that the search through all types is not measured.
        var reads = Tables();
        var start = Stopwatch.GetTimestamp();
        foreach (var read in reads)
            read();
        report.Limit($"All {reads.Count} packaged tables read, the first time",
            Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", ReadLimit);
        report.Note("the same after an update", Measure.Seconds(() =>
        {
            ResUtility.NotifyResUpdate();
            foreach (var read in reads)
                read();
        }, runs: 20) * 1000, "ms");

        var tables = CfgDataMgr.Instance;
        Race(report, "an item", Enum.GetValues<ITEMTYPE>().SelectMany(type => tables.GetItemBaseDatasByType(type) ?? []),
            row => row.Id, tables.GetItemBaseData);
        Race(report, "a piece", tables.GetChessData.Values, row => row.ChessId, tables.GetChessDataById);
        // Each level from 1 to 30 must have a row, as a null here would fail when its key is asked
        // for.
        Race(report, "a level", Enumerable.Range(1, 30).Select(level => tables.GetAccountLevelData((uint)level)!), row => row.Level,
            tables.GetAccountLevelData);
        Race(report, "a mode", tables.ModeInfo.Datas, row => row.Mode, tables.GetModeDataCfgInfo);
    }

    /// <summary>Against a dictionary with the same rows.</summary>
    static void Race<K, TRow>(Report report, string what, IEnumerable<TRow> rows, Func<TRow, K> keyOf, Func<K, TRow?> find)
        where K : notnull where TRow : class
    {
        // Throws if two rows share a key, so an item listed under two types would end the run.
        var index = rows.ToDictionary(keyOf);
        Func<K, TRow?> yardstick = key => index.GetValueOrDefault(key);
        // Repeats the keys up to 1000 times and cuts at 5000: 40 rows are asked for 125 times
        // each, while 3 rows give only 3000 keys.
        K[] keys = [.. Enumerable.Range(0, 1000).SelectMany(_ => index.Keys).Take(5000)];
        TRow? found = null;
        report.Limit($"Look-up of {what} by id, against a dictionary", Measure.Ratio(() =>
        {
            foreach (var key in keys)
                found = find(key);
        }, () =>
        {
            foreach (var key in keys)
                found = yardstick(key);
        }), "times", LookUpLimit);
        GC.KeepAlive(found);
    }

    /// <summary>A read for each table that some part of the client holds.</summary>
    static List<Action> Tables()
    {
        const BindingFlags all = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var reads = new List<Action>();
        foreach (var type in typeof(CfgDataMgr).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters))
            foreach (var field in type.GetFields(all)
                .Where(field => field.FieldType.IsAssignableTo(typeof(ResHolder)) && (field.IsStatic || type == typeof(CfgDataMgr))))
            {
                // Instance fields are read from the manager only, since its instance is the one at
                // hand; static ones need none.
                var holder = field.GetValue(field.IsStatic ? null : CfgDataMgr.Instance)!;
                // Getting this property is the read that is timed. Datas is preferred, and Data
                // serves holders without it.
                var content = holder.GetType().GetProperty("Datas") ?? holder.GetType().GetProperty("Data")!;
                reads.Add(() => content.GetValue(holder));
            }
        return reads;
    }
}
