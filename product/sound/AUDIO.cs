namespace Kelvo.Product;

/// <summary>Every sound that ever got a key, also of dishes to come. Those that the game has so far stand in `sound/KEYS.md`.</summary>
public static class AUDIO
{
    /// <summary>The animals.</summary>
    public static class CHAR
    {
        public const string BASE = "audio/sfx/";

        public const string
            _KJO1_00 = BASE + "KJO1_00", _KJ01_01 = BASE + "KJ01_01", _KJ01_02 = BASE + "KJ01_02", _KJ01_03 = BASE + "KJ01_03",
            _KJ01_04 = BASE + "KJ01_04", _KJ01_05_01 = BASE + "KJ01_05_01", _KJ01_05_02 = BASE + "KJ01_05_02", _KJ01_05_03 = BASE + "KJ01_05_03",
            _KJ01_06 = BASE + "KJ01_06", _KJ01_07 = BASE + "KJ01_07", _XKJ02_00 = BASE + "XKJ02_00", _XKJ02_01 = BASE + "XKJ02_01",
            _XKJ02_02 = BASE + "XKJ02_02", _XKJ02_03 = BASE + "XKJ02_03", _XKJ02_04 = BASE + "XKJ02_04", _XKJ02_05_01 = BASE + "XKJ02_05_01",
            _XKJ02_05_02 = BASE + "XKJ02_05_02", _XKJ02_05_03 = BASE + "XKJ02_05_03", _XKJ02_06 = BASE + "XKJ02_06", _XKJ02_07 = BASE + "XKJ02_07",
            _DBX03_00 = BASE + "DBX03_00", _DBX03_01 = BASE + "DBX03_01", _DBX03_02 = BASE + "DBX03_02", _DBX03_03 = BASE + "DBX03_03",
            _DBX03_04 = BASE + "DBX03_04", _DBX03_05 = BASE + "DBX03_05", _DBX03_06 = BASE + "DBX03_06", _DBX03_07 = BASE + "DBX03_07",
            _CW04_00 = BASE + "CW04_00", _CW04_01 = BASE + "CW04_01", _CW04_02 = BASE + "CW04_02", _CW04_03 = BASE + "CW04_03",
            _CW04_04 = BASE + "CW04_04", _CW04_05_01 = BASE + "CW04_05_01", _CW04_05_02 = BASE + "CW04_05_02", _CW04_05_03 = BASE + "CW04_05_03",
            _CW04_06 = BASE + "CW04_06", _CW04_07 = BASE + "CW04_07", _HM05_00 = BASE + "HM05_00", _HM05_01 = BASE + "HM05_01",
            _HM05_02 = BASE + "HM05_02", _HM05_03 = BASE + "HM05_03", _HM05_04 = BASE + "HM05_04", _HM05_05 = BASE + "HM05_05",
            _HM05_05_02 = BASE + "HM05_05_02", _HM05_05_03 = BASE + "HM05_05_03", _HM05_06 = BASE + "HM05_06", _HM05_07 = BASE + "HM05_07",
            _FH05_01 = BASE + "FH05_01", _FH05_02 = BASE + "FH05_02", _FH05_03 = BASE + "FH05_03", _FH05_04 = BASE + "FH05_04",
            _FH05_05 = BASE + "FH05_05";
    }

    /// <summary>Effects.</summary>
    public static class SFX
    {
        public const string BASE = "audio/sfx/";

        public const string
            _CJ00_00 = BASE + "CJ00_00", _CJ00_01 = BASE + "CJ00_01", _CJ00_02 = BASE + "CJ00_02", _CJ00_03 = BASE + "CJ00_03",
            _CJ00_04 = BASE + "CJ00_04", _CJ00_05 = BASE + "CJ00_05", _CJ00_06 = BASE + "CJ00_06", _CJ00_07 = BASE + "CJ00_07",
            _CJ00_08 = BASE + "CJ00_08", _CJ01_00 = BASE + "CJ01_00", _CJ01_02 = BASE + "CJ01_02", _CJ01_03 = BASE + "CJ01_03",
            _CJ01_04 = BASE + "CJ01_04", _CJ01_05 = BASE + "CJ01_05", _CJ01_06 = BASE + "CJ01_06", _CJ01_08 = BASE + "CJ01_08",
            _CJ01_09 = BASE + "CJ01_09", _CJ01_10 = BASE + "CJ01_10", _CJ01_11 = BASE + "CJ01_11", _CJ01_12 = BASE + "CJ01_12",
            _CJ01_13 = BASE + "CJ01_13", _CJ01_14 = BASE + "CJ01_14", _CJ01_15 = BASE + "CJ01_15", _CJ01_16 = BASE + "CJ01_16",
            _CJ01_17 = BASE + "CJ01_17", _TY00_01 = BASE + "TY00_01", _TY00_02 = BASE + "TY00_02", _TY00_03 = BASE + "TY00_03",
            _TY00_04 = BASE + "TY00_04", _TY00_05 = BASE + "TY00_05", _TY00_06 = BASE + "TY00_06", _TY00_07 = BASE + "TY00_07",
            _TY00_08 = BASE + "TY00_08", _CJ02_00 = BASE + "CJ02_00", _CJ02_01 = BASE + "CJ02_01", _CJ02_02 = BASE + "CJ02_02",
            _CJ02_03 = BASE + "CJ02_03", _CJ02_04 = BASE + "CJ02_04", _CJ03_01 = BASE + "CJ03_01", _CJ03_02 = BASE + "CJ03_02",
            _CJ03_02_01 = BASE + "CJ03_02_01", _CJ03_02_02 = BASE + "CJ03_02_02", _CJ03_03 = BASE + "CJ03_03", _CJ03_04 = BASE + "CJ03_04",
            _CJ03_05 = BASE + "CJ03_05", _CJ03_06 = BASE + "CJ03_06", _CJ03_07 = BASE + "CJ03_07", _CJ03_08 = BASE + "CJ03_08",
            _CJ04_01 = BASE + "CJ04_01", _CJ04_02 = BASE + "CJ04_02", _CJ04_03 = BASE + "CJ04_03", _CJ04_04 = BASE + "CJ04_04",
            _CJ04_04_01 = BASE + "CJ04_04_01", _CJ04_05 = BASE + "CJ04_05", _CJ04_06 = BASE + "CJ04_06", _CJ04_07 = BASE + "CJ04_07",
            _CJ04_08 = BASE + "CJ04_08", _CJ04_09 = BASE + "CJ04_09", _CJ04_10 = BASE + "CJ04_10", _CJ04_11 = BASE + "CJ04_11",
            _CJ04_12 = BASE + "CJ04_12", _CJ04_13 = BASE + "CJ04_13", _CJ04_14 = BASE + "CJ04_14", _CJ04_15 = BASE + "CJ04_15",
            _CJ04_16 = BASE + "CJ04_16", _CJ05_01 = BASE + "CJ05_01", _CJ05_02 = BASE + "CJ05_02", _CJ05_03 = BASE + "CJ05_03",
            _CJ05_04 = BASE + "CJ05_04", _CJ05_05 = BASE + "CJ05_05", _CJ06_01 = BASE + "CJ06_01", _CJ06_02 = BASE + "CJ06_02",
            _CJ06_03 = BASE + "CJ06_03", _CJ07_01 = BASE + "CJ07_01", _CJ07_02 = BASE + "CJ07_02", _CJ07_03 = BASE + "CJ07_03",
            _CJ07_04 = BASE + "CJ07_04", _CJ07_05 = BASE + "CJ07_05", _CJ07_06 = BASE + "CJ07_06", _CJ08_01 = BASE + "CJ08_01",
            _CJ08_02 = BASE + "CJ08_02", _CJ08_03 = BASE + "CJ08_03", _CJ09_01 = BASE + "CJ09_01", _CJ09_02 = BASE + "CJ09_02",
            _CJ09_03 = BASE + "CJ09_03", _CJ10_01 = BASE + "CJ10_01", _CJ10_02 = BASE + "CJ10_02", _CJ10_03 = BASE + "CJ10_03",
            _CJ11_01 = BASE + "CJ11_01", _CJ11_02 = BASE + "CJ11_02", _CJ11_03 = BASE + "CJ11_03", _CJ11_04 = BASE + "CJ11_04",
            _CJ12_01 = BASE + "CJ12_01", _CJ12_02 = BASE + "CJ12_02", _CJ12_03 = BASE + "CJ12_03", _CJ13_02 = BASE + "CJ13_02",
            _CJ13_03 = BASE + "CJ13_03", _CJ14_01 = BASE + "CJ14_01", _CJ14_02 = BASE + "CJ14_02", _CJ14_03 = BASE + "CJ14_03",
            _CJ14_04 = BASE + "CJ14_04", _CJ15_01 = BASE + "CJ15_01", _CJ15_02 = BASE + "CJ15_02", _CJ15_03 = BASE + "CJ15_03",
            _CJ15_04 = BASE + "CJ15_04";
    }

    /// <summary>Later effects.</summary>
    public static class SFXV2
    {
        public const string BASE = "audio/sfx/";

        public const string
            _CJ03_10 = BASE + "CJ03_10", _CJ04_17 = BASE + "CJ04_17", _CJ04_18 = BASE + "CJ04_18", _CJ16_01 = BASE + "CJ16_01",
            _CJ16_02 = BASE + "CJ16_02", _CJ17_01_01 = BASE + "CJ17_01_01", _CJ17_01_02 = BASE + "CJ17_01_02", _CJ17_02 = BASE + "CJ17_02",
            _CJ18_01 = BASE + "CJ18_01", _CJ18_02 = BASE + "CJ18_02", _CJ19_01_01 = BASE + "CJ19_01_01", _CJ19_01_02 = BASE + "CJ19_01_02",
            _CJ19_02 = BASE + "CJ19_02", _CJ19_03 = BASE + "CJ19_03", _CJ19_04_01 = BASE + "CJ19_04_01", _CJ19_04_02 = BASE + "CJ19_04_02",
            _CJ20_01 = BASE + "CJ20_01", _CJ20_02 = BASE + "CJ20_02", _CJ20_03 = BASE + "CJ20_03", _CJ20_04 = BASE + "CJ20_04",
            _CJ20_05 = BASE + "CJ20_05", _CJ21_05 = BASE + "CJ21_05", _CJ21_06_01 = BASE + "CJ21_06_01", _CJ21_06_02 = BASE + "CJ21_06_02",
            _CJ21_06_03 = BASE + "CJ21_06_03", _CJ21_07_01 = BASE + "CJ21_07_01", _CJ21_07_02 = BASE + "CJ21_07_02",
            _CJ21_07_03 = BASE + "CJ21_07_03", _CJ23_01 = BASE + "CJ23_01", _CJ23_02 = BASE + "CJ23_02", _CJ24_01 = BASE + "CJ24_01",
            _CJ24_02 = BASE + "CJ24_02", _CJ25_01 = BASE + "CJ25_01", _CJ22_01_01 = BASE + "CJ22_01_01", _CJ22_01_02 = BASE + "CJ22_01_02",
            _CJ22_02 = BASE + "CJ22_02", _CJ22_03 = BASE + "CJ22_03", _CJ01_18 = BASE + "CJ01_18", _CJ01_19 = BASE + "CJ01_19",
            _CJ01_20 = BASE + "CJ01_20", _CJ01_21 = BASE + "CJ01_21";
    }

    /// <summary>Spoken lines, "$" stands for the language.</summary>
    public static class VL
    {
        public const string BASE = "audio/voice/$/";

        public const string
            _00000 = BASE + "00000", _00001 = BASE + "00001", _00002 = BASE + "00002", _00003 = BASE + "00003", _00004 = BASE + "00004",
            _00005 = BASE + "00005", _00006 = BASE + "00006", _00007 = BASE + "00007", _1001 = BASE + "1001", _1003 = BASE + "1003",
            _1005 = BASE + "1005", _1007 = BASE + "1007", _1009 = BASE + "1009", _1011 = BASE + "1011", _1012 = BASE + "1012",
            _00008 = BASE + "00008", _00009 = BASE + "00009", _00010 = BASE + "00010", _00011 = BASE + "00011", _01001 = BASE + "01001",
            _01002 = BASE + "01002", _01003 = BASE + "01003", _01004 = BASE + "01004", _01005 = BASE + "01005", _01006 = BASE + "01006",
            _01007 = BASE + "01007", _01008 = BASE + "01008", _01009 = BASE + "01009", _01010 = BASE + "01010", _01011 = BASE + "01011",
            _01012 = BASE + "01012", _01013 = BASE + "01013", _01014 = BASE + "01014", _01015 = BASE + "01015", _01016 = BASE + "01016",
            _01017 = BASE + "01017", _01018 = BASE + "01018", _01019 = BASE + "01019", _01020 = BASE + "01020", _01021 = BASE + "01021",
            _01022 = BASE + "01022", _02001 = BASE + "02001", _02002 = BASE + "02002", _02003 = BASE + "02003", _02004 = BASE + "02004",
            _02005 = BASE + "02005", _02006 = BASE + "02006", _02007 = BASE + "02007", _02008 = BASE + "02008", _02009 = BASE + "02009",
            _02010 = BASE + "02010", _02011 = BASE + "02011", _02012 = BASE + "02012", _02013 = BASE + "02013", _02014 = BASE + "02014",
            _02015 = BASE + "02015", _02016 = BASE + "02016", _02017 = BASE + "02017", _02018 = BASE + "02018", _02019 = BASE + "02019",
            _02020 = BASE + "02020", _02021 = BASE + "02021", _02022 = BASE + "02022", _02023 = BASE + "02023", _02024 = BASE + "02024",
            _02025 = BASE + "02025", _02026 = BASE + "02026", _02027 = BASE + "02027", _02028 = BASE + "02028", _02029 = BASE + "02029",
            _02030 = BASE + "02030", _02031 = BASE + "02031", _02032 = BASE + "02032", _02033 = BASE + "02033", _02034 = BASE + "02034",
            _02035 = BASE + "02035", _02036 = BASE + "02036", _02037 = BASE + "02037", _02038 = BASE + "02038", _02039 = BASE + "02039",
            _02040 = BASE + "02040", _02041 = BASE + "02041", _02042 = BASE + "02042", _02043 = BASE + "02043", _02044 = BASE + "02044",
            _02045 = BASE + "02045", _02046 = BASE + "02046", _02047 = BASE + "02047", _02048 = BASE + "02048", _02049 = BASE + "02049",
            _02050 = BASE + "02050", _02051 = BASE + "02051", _02052 = BASE + "02052", _02053 = BASE + "02053", _02054 = BASE + "02054",
            _02055 = BASE + "02055", _02056 = BASE + "02056", _02057 = BASE + "02057", _02058 = BASE + "02058", _02059 = BASE + "02059",
            _02060 = BASE + "02060", _02061 = BASE + "02061", _02062 = BASE + "02062", _02063 = BASE + "02063", _02064 = BASE + "02064",
            _02065 = BASE + "02065", _02066 = BASE + "02066", _02067 = BASE + "02067", _02068 = BASE + "02068", _02069 = BASE + "02069",
            _02070 = BASE + "02070", _02071 = BASE + "02071", _02072 = BASE + "02072", _02073 = BASE + "02073", _02074 = BASE + "02074",
            _02075 = BASE + "02075", _02076 = BASE + "02076", _02077 = BASE + "02077", _02078 = BASE + "02078", _02079 = BASE + "02079",
            _02080 = BASE + "02080", _02081 = BASE + "02081", _02082 = BASE + "02082", _02083 = BASE + "02083", _02084 = BASE + "02084",
            _02085 = BASE + "02085", _02086 = BASE + "02086", _02087 = BASE + "02087", _02113 = BASE + "02113", _02089 = BASE + "02089",
            _02090 = BASE + "02090", _02091 = BASE + "02091", _02092 = BASE + "02092", _02093 = BASE + "02093", _02094 = BASE + "02094",
            _02095 = BASE + "02095", _02096 = BASE + "02096", _02097 = BASE + "02097", _02098 = BASE + "02098", _02099 = BASE + "02099",
            _02100 = BASE + "02100", _02101 = BASE + "02101", _02102 = BASE + "02102", _02103 = BASE + "02103", _02104 = BASE + "02104",
            _02105 = BASE + "02105", _02106 = BASE + "02106", _02107 = BASE + "02107", _02108 = BASE + "02108", _02109 = BASE + "02109",
            _02110 = BASE + "02110", _02111 = BASE + "02111", _02112 = BASE + "02112", _1013 = BASE + "1013", _1014 = BASE + "1014",
            _1015 = BASE + "1015", _1016 = BASE + "1016", _1017 = BASE + "1017", _1010 = BASE + "1010", _1018 = BASE + "1018", _1019 = BASE + "1019",
            _1020 = BASE + "1020", _1021 = BASE + "1021", _1022 = BASE + "1022";
    }
}
