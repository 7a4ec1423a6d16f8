namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Limits how often something can be done, such as a click or request. Each key has its own cool-down.</summary>
    public static class OperateCD
    {
        /// <summary>Default interval in milliseconds.</summary>
        public const int OPERATE_INTERVAL = 500;

        static readonly Dictionary<(string Key, string Whose), long> _timeDic = [];

        /// <param name="time">Milliseconds since the last allowed call. Refused calls don't restart the time.</param>
        /// <param name="whose">For what is done to many, each with a cool-down of its own.</param>
        public static bool IsOperate(string key, float time, string whose = "")
        {
            var now = (long)(Time.Real * 1000);
            if (_timeDic.TryGetValue((key, whose), out var last) && now - last < time)
                return false;
            _timeDic[(key, whose)] = now;
            return true;
        }

        /// <summary>Allows the next call of this key.</summary>
        public static bool RemoveOperate(string key) => _timeDic.Remove((key, ""));
    }
}
