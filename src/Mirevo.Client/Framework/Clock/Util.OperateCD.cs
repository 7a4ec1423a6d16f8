namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Keeps repeatable requests and clicks apart: asks per key whether enough time has passed since it was last allowed.</summary>
    public static class OperateCD
    {
        /// <summary>The usual interval in milliseconds.</summary>
        public const int OPERATE_INTERVAL = 500;

        static readonly Dictionary<string, long> timeDic = [];

        /// <param name="time">Milliseconds. A refused call does not put the next chance off.</param>
        public static bool IsOperate(string key, float time)
        {
            long now = mtime;
            if (timeDic.TryGetValue(key, out var last) && now - last < time)
                return false;
            timeDic[key] = now;
            return true;
        }

        /// <summary>Lets the next call of the key through.</summary>
        public static bool RemoveOperate(string key) => timeDic.Remove(key);
    }
}
