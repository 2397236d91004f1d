#include "engine/channels/ShareTool.h"

std::string MediaType::toString(std::string_view id)
{
    static const std::map<std::string_view, const char*> names {{SINAWEIBO, "新浪微博"}, {QQWEIBO, "腾讯微博"}, {QZONE, "QQ空间"},
        {QQFRIEND, "QQ朋友"}, {WEIXIN, "微信"}, {WEIXIN_TIMELINE, "微信朋友圈"}, {KAIXIN, "开心网"}, {RENREN, "人人"},
        {BAIDU, "百度"}, {TIEBA, "贴吧"}, {TAOBAO, "淘宝"}, {ZHIFUBAO, "支付宝"}, {GOOGLE, "谷歌"}, {DOUBAN, "豆瓣"},
        {FEIXIN, "飞信"}, {WANGYI, "网易"}, {YOUDAO_NOTE, "有道"}, {SOHUWEIBO, "搜狐微博"}, {TIANYA, "天涯"}, {EMAIL, "邮件"},
        {SMS, "短信"}};
    const auto found = names.find(id);
    return found == names.end() ? "" : found->second;
}
