namespace Mirevo.Client.Config;

public static class SkillTexts
{
    extension(Util)
    {
        /// <summary>Replaces texts in a skill description, as set in the global settings.</summary>
        public static string ReplaceSkillDesc2(string oldStr)
        {
            foreach (var key in GlobalConfig.Instance.SkillDesc2Config.Config)
                if (!string.IsNullOrEmpty(key) && Localization.GetText(key, true) is { Length: > 0 } text)
                    oldStr = oldStr.Replace(text, Localization.GetText(key + "Replace", true));
            return oldStr;
        }
    }
}
