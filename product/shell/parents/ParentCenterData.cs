using System.Globalization;
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product
{
    /// <summary>What the parents have told about the child. The native program keeps it; nothing of it is ever logged.</summary>
    public static class ParentCenterData
    {
        private const string NameKey = "nickname";
        private const string HostNameKey = "PCData_Name";
        private const string BirthdayKey = "PCData_Birthday";
        private const string Day = "yyyyMMdd";
        private const int Oldest = 10; // years

        public static string TikoName
        {
            get =>
                KeyChainPrefs.GetKeyChain(NameKey) is { Length: > 0 } name
                    ? name
                    : KeyChainPrefs.GetKeyChain(HostNameKey);
            set => KeyChainPrefs.SetKeyChain(NameKey, value);
        }

        /// <summary>As "20190615"; today stands for none.</summary>
        public static string Birthday
        {
            get => Read() ?? Today;
            set => KeyChainPrefs.SetKeyChain(BirthdayKey, value);
        }

        public static bool IsBirthdaySet => Birthday != Today;

        /// <summary>Whole years from 0 to 10, by the month; -1 if nobody has told.</summary>
        public static int TikoAge
        {
            get
            {
                if (!IsBirthdaySet)
                    return -1;
                var born = DateTime.ParseExact(Birthday, Day, CultureInfo.InvariantCulture);
                int months = (Time.Date.Year - born.Year) * 12 + Time.Date.Month - born.Month;
                return Math.Clamp(months / 12, 0, Oldest);
            }
        }

        private static string Today => Time.Date.ToString(Day, CultureInfo.InvariantCulture);

        /// <summary>Null for what is no date.</summary>
        private static string? Read()
        {
            string? text = Safely.Get(() => KeyChainPrefs.GetKeyChain(BirthdayKey));
            return DateTime.TryParseExact(text, Day, CultureInfo.InvariantCulture, DateTimeStyles.None, out _)
                ? text
                : null;
        }
    }
}

namespace Kelvo.Product.ParentCenter
{
    /// <summary>The same for the call facade.</summary>
    [LinqoModule("ParentCenterData", "家长中心数据接口")]
    public static class ParentCenterDataLinqo
    {
        [Linqo(typeof(ParentCenterDataLinqo), LinqoPlatform.All, "宝宝年龄")]
        public static int TikoAge() => ParentCenterData.TikoAge;

        [Linqo(typeof(ParentCenterDataLinqo), LinqoPlatform.All, "统计用的宝宝年龄")]
        public static string TikoAgeForAnalytics() => Analytics.GetAgeString6();

        [Linqo(typeof(ParentCenterDataLinqo), LinqoPlatform.All, "宝宝昵称")]
        public static string Name() => ParentCenterData.TikoName;
    }
}
