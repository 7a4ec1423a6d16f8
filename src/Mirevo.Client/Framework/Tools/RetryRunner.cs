namespace Mirevo.Client.Framework;

/// <summary>
/// Starts tasks again that report a failure, a limited number of times. A task may report from within its own start.
/// </summary>
[AutoCreateSingleton]
public class RetryRunner : Singleton<RetryRunner>
{
    LinkedList<RetryNode> _retryNodes = new();

    public interface ITaskNode
    {
        /// <summary>Starts an attempt. When it ends, the task reports the result with its handle.</summary>
        /// <param name="retryCount">0 for the first attempt.</param>
        void OnStart(LinkedListNode<RetryNode> taskHandle, int retryCount, object? parameter);
    }

    public override void Uninitialize() => _retryNodes = new();

    /// <param name="parameters">Passed to each attempt.</param>
    /// <param name="maxRetryCount">Maximum number of attempts, including the first. -1 for no limit.</param>
    public void AddTask(ITaskNode taskNode, object? parameters, int maxRetryCount)
    {
        if (maxRetryCount == -1)
            maxRetryCount = int.MaxValue;
        var handle = _retryNodes.AddLast(new RetryNode(maxRetryCount, maxRetryCount, taskNode, parameters));
        taskNode.OnStart(handle, 0, parameters);
    }

    public void SetTaskComplete(LinkedListNode<RetryNode> taskHandle) => _retryNodes.Remove(taskHandle);

    /// <returns>Whether the task was started again. If not, it has failed for good.</returns>
    public bool SetTaskError(LinkedListNode<RetryNode> taskHandle)
    {
        if (!ReferenceEquals(taskHandle.List, _retryNodes))
            throw new InvalidOperationException("The task has ended already.");
        ref var node = ref taskHandle.ValueRef;
        if (node.currentRetryCount <= 1)
        {
            _retryNodes.Remove(taskHandle);
            return false;
        }
        node.currentRetryCount--;
        node.taskNode.OnStart(taskHandle, node.maxRetryCount - node.currentRetryCount, node.parameters);
        return true;
    }

    /// <param name="currentRetryCount">Remaining attempts.</param>
    public struct RetryNode(int maxRetryCount, int currentRetryCount, ITaskNode taskNode, object? parameters)
    {
        public int maxRetryCount = maxRetryCount;
        public int currentRetryCount = currentRetryCount;
        public ITaskNode taskNode = taskNode;
        public object? parameters = parameters;
    }
}
