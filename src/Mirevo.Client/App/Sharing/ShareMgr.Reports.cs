/*
 * Reports shares in two ways. ShareGameInfo asks the lobby server and repeats the request if no
 * answer comes. SendShareQuorrInfo sends a step once, to the lobby server on the Orsk channel and
 * to the platform's statistics elsewhere.
 */
namespace Mirevo.Client.App;

/// <summary>Reports every share to the lobby server and the statistics.</summary>
public partial class ShareMgr
{
    const int MostReports = 5;
    const float RetryDelay = 2;

    public void ShareGameInfo() => ReqShareImpl(0);

    /// <param name="paramList">What is shared; 1 for started or 2 for done; where it went.</param>
    public void SendShareQuorrInfo(List<long> paramList)
    {
        // Off this channel only lists of two or three numbers are reported; [5, 1] gets an empty
        // shareChannel.
        if (OrskParam.IsOrskChannel)
        {
            var news = new CSReqQuorrEvent { QuorrType = QUORRTYPE.Share };
            news.QuorrParamList.Add(paramList);
            Hall.Ask(news, quiet: true);
        }
        else if (paramList is [var type, var step, .. var rest] && rest.Count < 2)
            PlatformBridge.Instance.SetEvent(StatisticsEventNames.Share, new Dictionary<string, string>
            {
                ["ShareType"] = $"{type}", ["shareStep"] = $"{step}", ["shareChannel"] = rest is [var channel] ? $"{channel}" : "",
            });
    }

    public void AddGameFriendToParlo(string fopenid, string desc, string message)
    {
        PlatformBridge.Instance.AddGameFriendToParlo(fopenid, desc, message);
        SendShareQuorrInfo([(int)eShareCommonType.AddParlo, 1]);
    }

    void ReqShareImpl(int retryCnt)
    {
        Hall.Ask(new CSReqShare(), ended: answer =>
        {
            // Null counts as no answer; any other answer, even an error, ends the series. Counts 0
            // to 4 make five requests, since 4 + 1 is no longer below MostReports.
            if (answer == null && retryCnt + 1 < MostReports)
                Scheduler.Instance.AddSingleTask(() => ReqShareImpl(retryCnt + 1), RetryDelay);
        }, quiet: true);
    }
}
