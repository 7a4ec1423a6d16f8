/*
 * Serves the films of a fixed table, by id or page by page, and logs which of them a player
 * watches.
 */
namespace Mirevo.LocalServer.Features;

/// <summary>Films that teach the game. The clients have them in their package.</summary>
sealed class VideoFeature(Action<string> log) : Feature
{
    /// <summary>Most films in an answer.</summary>
    const int Page = 20;

    static readonly VideoInfo[] _films = [Lesson(1, "stars"), Lesson(2, "synergies"), Lesson(3, "gold")];

    public override void Register(Router router)
    {
        router.On<CSReqVideo, CSRspVideo>((_, request, response) =>
        {
            // Ids are looked up among genre films only; the table has none, so such a request
            // succeeds with an empty list. Without ids the index is the number of films to skip: 1
            // gives the second and third. It is capped because Skip takes an int.
            response.List.Add(request.Ids.Count > 0
                ? _films.Where(film => film.Type == VIDEO_TYPE.Genre && request.Ids.Contains(film.Id)).Take(Page)
                : _films.Where(film => film.Type == VIDEO_TYPE.Teaching).Skip((int)Math.Min(request.Index, int.MaxValue)).Take(Page));
            return RESULT.Success;
        });
        router.On<CSReqReportVideoPlay, Nothing>((account, request, _) =>
        {
            if (_films.All(film => film.Id != request.Id))
                return RESULT.Fail;
            log($"{account.Save.UsrName} watches film {request.Id}.");
            return RESULT.Success;
        });
    }

    static VideoInfo Lesson(uint id, string name) =>
        new() { Id = id, Type = VIDEO_TYPE.Teaching, Name = $"Film_{name}", LanguageKey = true, ContentUrl = $"lesson_{name}.mp4" };
}
