namespace Mirevo.Client.Battle;

/// <summary>Films that teach the game or a line-up. The lobby server has their list, which is read once.</summary>
public class VideoDataMgr : Singleton<VideoDataMgr>, IPlayerData
{
    /// <summary>Most films in an answer.</summary>
    const int Page = 20;

    /// <summary>Seconds from the login to the first question, and from a failed one to the next. The second doubles each time.</summary>
    const float Delay = 5, Pause = 10;

    /// <summary>More films are known.</summary>
    public readonly Signal TeachingVideoChgDlg = new();

    readonly SortedDictionary<uint, VideoData> _videoDic = [];

    /// <summary>Films about line-ups that the server was asked for.</summary>
    readonly HashSet<uint> _asked = [];
    bool _bGetTeachingVideosFinish;
    float _pause;

    void IPlayerData.Login(CSRspLogin reply)
    {
        _pause = Pause;
        if (GlobalConfig.Instance.GetChannelConfig()?.SupportVideo == true)
            Scheduler.Instance.AddSingleTask(Ask, Delay);
    }

    void IPlayerData.Logout() => Scheduler.Instance.RemoveTask(Ask);

    /// <returns>Null if there is none.</returns>
    public VideoData? GetVideo(uint id) => _videoDic.GetValueOrDefault(id);

    public List<VideoData> GetTeachingVideos() => [.. _videoDic.Values.Where(static film => film.Type == VIDEO_TYPE.Teaching)];

    /// <summary>Reports that the player watches a film.</summary>
    public void ReqReportPlayVideo(uint id) => Hall.Ask(new CSReqReportVideoPlay { Id = id }, quiet: true);

    /// <summary>First for all that teach the game, then for those that line-ups name.</summary>
    void Ask()
    {
        var request = new CSReqVideo { Index = (uint)GetTeachingVideos().Count };
        if (_bGetTeachingVideosFinish)
        {
            request = new CSReqVideo { Ids = { CfgDataMgr.Instance.GetAllGenreVideoIds().Where(id => !_asked.Contains(id)).Take(Page) } };
            if (request.Ids.Count == 0)
                return;
        }
        Hall.Ask<CSRspVideo>(request, answer =>
        {
            var known = _videoDic.Count;
            foreach (var film in answer.List)
                _videoDic[film.Id] = new VideoData(film);
            _asked.UnionWith(request.Ids);
            _bGetTeachingVideosFinish |= answer.List.Count < Page || _videoDic.Count == known;
            TeachingVideoChgDlg.Invoke();
            Ask();
        }, ended: answer =>
        {
            if (answer?.Rsp.ErrCode == RESULT.Success || SelfPlayerInfo.UserId == "")
                return;
            Scheduler.Instance.AddSingleTask(Ask, _pause);
            _pause *= 2;
        }, quiet: true);
    }
}
