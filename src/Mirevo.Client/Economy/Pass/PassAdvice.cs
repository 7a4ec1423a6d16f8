/*
 * Picks the type of pass to put first, from a web service's answer if there is one, else from what
 * the player last spent. Begin has to set the address before Ask, which does nothing without it.
 * Ask runs as a routine, and until its answer is read FirstType uses the fallbacks.
 */
using System.Collections;
using System.Text.Json;

namespace Mirevo.Client.Economy;

/// <summary>Which paid pass the player sees first.</summary>
sealed class PassAdvice(BattlePassportMgr pass)
{
    const uint UsualType = 2;

    RecommendConfig _service = new();

    /// <summary>
    /// The recommended type, or one that costs as much as the last. 0 if nothing speaks for any.
    /// </summary>
    public uint FirstType
    {
        get
        {
            // A recommended group counts only if it is a number and a pass of that type can be
            // found.
            if (_service.isSuccess && uint.TryParse(_service.datas.GetValueOrDefault("group_id"), out var group)
                && pass.GetBattlePassportDataByTypeID(group) != null)
                return group;
            var offers = pass.PassportTypeDatas.Concat(pass.PassportTypeSegmentDic.Values.SelectMany(static types => types));
            // The upper end is excluded, except that a range always holds its lower end: 10 to 30
            // matches 10 up to 29, and 30 to 30 matches 30.
            return offers.FirstOrDefault(type => LevelRange.Ends(type.LastBuyConsumes) is var (low, high)
                    && low <= pass.LastBuyConsume && pass.LastBuyConsume < Math.Max(high, low + 1))?.TypeId
                ?? pass.PassportTypeDatas.Find(static type => type.TypeId == UsualType)?.TypeId ?? 0;
        }
    }

    /// <param name="url">Of the service that recommends; empty if there is none.</param>
    public void Begin(string url) => _service.url = url;

    /// <summary>
    /// A new object rather than a reset one: a request still running holds the old one, so its late
    /// answer changes nothing here.
    /// </summary>
    public void Clear() => _service = new();

    public void Ask()
    {
        if (pass.IsValid && _service.url != "" && !OrskParam.IsOrskChannel)
            Scheduler.Instance.StartRoutine(Ask(_service));
    }

    IEnumerator Ask(RecommendConfig service)
    {
        using var request = WebRequest.Get(
            $"{service.url}/pass/api/user/group?user_id={Uri.EscapeDataString(SelfPlayerInfo.UserId)}&season={pass.Period}").Send();
        yield return request;
        if (request.Failure != WebFailure.None)
        {
            Log.Info($"No pass is recommended: {request.Error} ({service.url})");
            yield break;
        }
        try
        {
            service.Read(request.Text);
        }
        catch (JsonException exception)
        {
            Log.Info($"No pass is recommended, because the answer of {service.url} can't be read: {exception.Message}");
        }
    }
}
