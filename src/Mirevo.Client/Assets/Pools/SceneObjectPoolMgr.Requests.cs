namespace Mirevo.Client.Assets;

public partial class SceneObjectPoolMgr
{
    PoolSceneObjectRequest? _requestList;
    PoolSceneObjectRequest? _requestListEnd;

    /// <param name="callback">Called in a later frame, when the template has loaded or is known to be missing.</param>
    public PoolSceneObjectRequest AllocAsync(string? resKey, Action? callback)
    {
        var request = ObjectPool<PoolSceneObjectRequest>.DefaultAlloc();
        (request.Next, request.Pool, request.Cancelled, request.ReadyCallback) = (null, GetPool(resKey), false, callback);
        if (_requestListEnd == null)
            _requestList = request;
        else
            _requestListEnd.Next = request;
        _requestListEnd = request;
        request.Pool.CheckTemplateLoadAsync();
        return request;
    }

    public void CancelRequestList()
    {
        for (var request = _requestList; request != null; request = request.Next)
            request.Cancel();
    }

    /// <summary>Handles requests whose templates have loaded, for at most about three frames' time.</summary>
    void RunRequests()
    {
        if (_requestList == null)
            return;
        var budget = Time.TargetRate >= 1 ? 3 * Math.Max(Time.Delta, 1f / Time.TargetRate) : 1;
        var (start, served) = (Time.Real, 0);
        PoolSceneObjectRequest? before = null;
        for (var request = _requestList; request != null;)
        {
            if (!request.Cancelled && request.Pool!.CheckTemplateLoadAsync())
            {
                request.NotifyReady();
                served++;
            }
            var next = request.Next;
            if (request.Cancelled || request.ReadyCallback == null)
                Remove(request, before);
            else
                before = request;
            if (served > 0 && Time.Real - start > budget)
                return;
            request = next;
        }
    }

    void Remove(PoolSceneObjectRequest request, PoolSceneObjectRequest? before)
    {
        if (before == null)
            _requestList = request.Next;
        else
            before.Next = request.Next;
        if (ReferenceEquals(_requestListEnd, request))
            _requestListEnd = before;
        (request.Next, request.Pool, request.ReadyCallback) = (null, null, null);
        ObjectPool<PoolSceneObjectRequest>.DefaultRecycle(request);
    }
}
